import { Component } from '#engine';

/** What a button of the developer panel does, and how much of it. */
export class DeveloperButton extends Component {
  action = '';
  amount = 0;
}
