import { Widget } from '#engine';
import { SafeAreaAdapterComponent } from './SafeAreaAdapterComponent.ts';
import { ScreenComponent } from './ScreenComponent.ts';

/** Moves chosen edges of a pinned node into or out of the safe part of the screen. */
export class SafeAreaWidgetAdapterComponent extends ScreenComponent {
  /** Down from the notch, up from the system bar. */
  withInsertTop = false;
  withInsertBottom = false;
  /** Out to the edge of the screen. */
  withInsertLeft = false;
  withInsertRight = false;

  private width = 0;

  override onLoad(): void {
    this.width = this.node.width;
  }

  protected adapt(): void {
    const widget = this.node.get(Widget);
    if (!widget?.enabled) return;
    const { safeAreaMarginLeft, safeAreaMarginRight } = SafeAreaAdapterComponent.safeArea;
    const left = this.withInsertLeft ? SafeAreaAdapterComponent.screenPxToDesignPx(safeAreaMarginLeft) : 0;
    const right = this.withInsertRight ? SafeAreaAdapterComponent.screenPxToDesignPx(safeAreaMarginRight) : 0;
    if (this.withInsertTop) widget.top = SafeAreaAdapterComponent.getTopLiuhaiHeight();
    if (this.withInsertBottom) widget.bottom = SafeAreaAdapterComponent.getBottomMarginHeight();
    if (this.withInsertLeft || this.withInsertRight) this.node.width = this.width + left + right;
    if (this.withInsertLeft) widget.left = -left;
    if (this.withInsertRight) widget.right = -right;
  }
}
