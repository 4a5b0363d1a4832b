import { Widget } from '#engine';
import { getScreenScale } from '#shell/launch/WindowSize';
import { ScreenComponent } from './ScreenComponent.ts';

/** Draws the interface smaller on a screen that is wide for its height, such as a tablet's: it gets room at the sides. */
export class WideScreenComp extends ScreenComponent {
  protected adapt(): void {
    this.node.setScale(getScreenScale());
    this.node.get(Widget)?.refresh();
  }
}
