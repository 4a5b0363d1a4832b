import { screen } from '#engine';
import { ScreenComponent } from './ScreenComponent.ts';

/** The part of the screen that no notch and no system bar covers, in pixels. */
export interface SafeArea {
  screenWidth: number;
  screenHeight: number;
  safeAreaWidth: number;
  safeAreaHeight: number;
  safeAreaMarginTop: number;
  safeAreaMarginBottom: number;
  safeAreaMarginLeft: number;
  safeAreaMarginRight: number;
  /** Offset of its centre from the screen's centre. */
  safeAreaXOffset: number;
  safeAreaYOffset: number;
  /** Pixels for one unit. */
  designPxToScreenPxRatio: number;
}

let known: SafeArea | null = null;

/** Its node covers the safe part of the screen. */
export class SafeAreaAdapterComponent extends ScreenComponent {
  /** Measured on first use, and again after it was set to null. */
  static get safeArea(): SafeArea {
    known ??= measure();
    return known;
  }

  static set safeArea(area: SafeArea | null) {
    known = area;
  }

  static screenPxToDesignPx(pixels: number): number {
    return pixels / SafeAreaAdapterComponent.safeArea.designPxToScreenPxRatio;
  }

  static designPxToScreenPx(units: number): number {
    return units * SafeAreaAdapterComponent.safeArea.designPxToScreenPxRatio;
  }

  /** Units by which bars reach up beside a notch: it is narrower than the screen. */
  static getTopLiuhaiHeight(): number {
    const { safeAreaMarginTop } = SafeAreaAdapterComponent.safeArea;
    return 0.6 * SafeAreaAdapterComponent.screenPxToDesignPx(safeAreaMarginTop);
  }

  /** Units by which bars reach down beside a system bar. */
  static getBottomMarginHeight(): number {
    const { safeAreaMarginBottom } = SafeAreaAdapterComponent.safeArea;
    return 0.2 * SafeAreaAdapterComponent.screenPxToDesignPx(safeAreaMarginBottom);
  }

  protected adapt(): void {
    const area = SafeAreaAdapterComponent.safeArea;
    // On a tablet the whole interface is scaled down.
    const unit = area.designPxToScreenPxRatio * (this.node.parent?.worldScale.x ?? 1);
    this.node.setSize(area.safeAreaWidth / unit, area.safeAreaHeight / unit);
    this.node.setPosition(area.safeAreaXOffset / unit, area.safeAreaYOffset / unit);
  }
}

screen.onResize(() => {
  known = null;
});

function measure(): SafeArea {
  const { canvas, size, safeArea } = screen;
  const unit = Math.min(canvas.width / size.width, canvas.height / size.height);
  // The canvas may be larger than what is seen; both have one middle.
  const side = (canvas.width / unit - size.width) / 2;
  const end = (canvas.height / unit - size.height) / 2;
  const left = (side + safeArea.x) * unit;
  const bottom = (end + safeArea.y) * unit;
  const right = (side + size.width - safeArea.x - safeArea.width) * unit;
  const top = (end + size.height - safeArea.y - safeArea.height) * unit;
  return {
    screenWidth: canvas.width,
    screenHeight: canvas.height,
    safeAreaWidth: canvas.width - left - right,
    safeAreaHeight: canvas.height - top - bottom,
    safeAreaMarginTop: top,
    safeAreaMarginBottom: bottom,
    safeAreaMarginLeft: left,
    safeAreaMarginRight: right,
    safeAreaXOffset: (left - right) / 2,
    safeAreaYOffset: (bottom - top) / 2,
    designPxToScreenPxRatio: unit,
  };
}
