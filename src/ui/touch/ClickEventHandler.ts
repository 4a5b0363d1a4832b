import { Component, type Touch } from '#engine';

/** Passes link taps of its node's rich text to a callback: `<on click='onClicked' param='..'>`. */
export class ClickEventHandler extends Component {
  private clicked: ((param: string) => void) | null = null;

  setClockFuction(callback: (param: string) => void): void {
    this.clicked = callback;
  }

  onClicked(_touch: Touch, param: string): void {
    console.log('onClicked', param);
    this.clicked?.(param);
  }
}
