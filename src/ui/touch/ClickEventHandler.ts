import { Component, type Touch } from '#engine';

/** Hands the links of the rich text on its node to whoever shows it: `<on click='onClicked' param='..'>`. */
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
