import { Widget } from '#engine';
import { getScreenScale } from '#shell/launch/WindowSize';
import { ScreenComponent } from './ScreenComponent.ts';

/** Scales the interface down on a wide screen, such as a tablet's, leaving margins at the sides. */
export class WideScreenComp extends ScreenComponent {
  protected adapt(): void {
    this.node.setScale(getScreenScale());
    this.node.get(Widget)?.refresh();
  }
}
