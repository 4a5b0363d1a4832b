import { clamp, lerp, screen, Widget } from '#engine';
import { getScreenScale, heightShare } from '#shell/launch/WindowSize';
import { ScreenComponent } from './ScreenComponent.ts';

type Margins = [top: number, bottom: number];

/** Changes the distances of a pinned card from the edges of its panel with the height of the screen. */
export class CardMarginsComp extends ScreenComponent {
  short: Margins = [0, 0];
  tall: Margins = [0, 0];

  protected adapt(): void {
    const widget = this.node.get(Widget);
    if (!widget) return;
    const share = clamp(heightShare(screen.size.height / getScreenScale()), 0, 1);
    // Rounded up, so that a phone of 1624 units gets the distances of a tall one.
    const [top, bottom] = this.tall.map((distance, i) => Math.ceil(lerp(this.short[i] ?? 0, distance, share)));
    Object.assign(widget, { top, bottom });
  }
}
