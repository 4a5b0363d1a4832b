import { Component, type Touch } from '#engine';
import { API } from '../host/API.ts';

/** Opens the links of the text on its node: `<on click='onClicked' param='https://…'>`. */
export class NoticeLink extends Component {
  onClicked(_touch: Touch, address: string): void {
    API.openURL(address);
  }
}
