import { Widget } from '#engine';
import { SafeAreaAdapterComponent } from './SafeAreaAdapterComponent.ts';
import { ScreenComponent } from './ScreenComponent.ts';

/** Lets a bar at the top reach up beside the notch. */
export class FullTopWidge extends ScreenComponent {
  private top = 0;

  override onLoad(): void {
    this.top = this.node.get(Widget)?.top ?? 0;
  }

  protected adapt(): void {
    const widget = this.node.get(Widget);
    if (widget) widget.top = this.top - SafeAreaAdapterComponent.getTopLiuhaiHeight();
  }
}
