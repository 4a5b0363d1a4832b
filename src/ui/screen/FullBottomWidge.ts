import { Widget } from '#engine';
import { SafeAreaAdapterComponent } from './SafeAreaAdapterComponent.ts';
import { ScreenComponent } from './ScreenComponent.ts';

/** Lets a bar at the bottom reach down beside the system bar. */
export class FullBottomWidge extends ScreenComponent {
  private bottom = 0;

  override onLoad(): void {
    this.bottom = this.node.get(Widget)?.bottom ?? 0;
  }

  protected adapt(): void {
    const widget = this.node.get(Widget);
    if (widget) widget.bottom = this.bottom - SafeAreaAdapterComponent.getBottomMarginHeight();
  }
}
