import { screen } from '#engine';
import { ScreenComponent } from './ScreenComponent.ts';

/** Its node is as large as the whole screen. */
export class ScreenAreaAdapterComponent extends ScreenComponent {
  protected adapt(): void {
    const { canvas, size } = screen;
    const unit = Math.min(canvas.width / size.width, canvas.height / size.height);
    this.node.setSize(canvas.width / unit, canvas.height / unit);
  }
}
