import { Component } from '#engine';
import { type DeveloperAction, developerActions } from './developerActions.ts';

/** A button of the developer panel: a click runs the action with the amount. */
export class DeveloperButton extends Component {
  action!: DeveloperAction;
  amount = 0;

  override onLoad(): void {
    this.node.on('click', () => developerActions[this.action](this.amount), this);
  }
}
