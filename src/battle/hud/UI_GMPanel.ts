import { Component, type Node } from '#engine';
import { Consts } from '#shell/launch/Consts';

/**
 * The developer panel in the top bar. It exists in every build and is shown only with `IS_GM`. What its buttons do is in
 * `features/developer/developerActions.ts`, which the production page does not contain.
 */
export class UI_GMPanel extends Component {
  private static instance: UI_GMPanel | null = null;

  static getInstance(): UI_GMPanel | null {
    return UI_GMPanel.instance;
  }

  /** The toggle button, and the node with all other buttons. */
  btn!: Node;
  panel!: Node;
  /** Factor on the game speed. */
  gmSpeed = 1;

  override onLoad(): void {
    UI_GMPanel.instance = this;
    this.node.active = Consts.IS_GM;
    this.panel.active = false;
    this.btn.on('click', this.onOpenHandler, this);
  }

  override onDestroy(): void {
    if (UI_GMPanel.instance === this) UI_GMPanel.instance = null;
  }

  onOpenHandler(): void {
    this.panel.active = !this.panel.active;
  }
}
