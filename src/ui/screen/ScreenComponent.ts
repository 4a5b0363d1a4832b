import { Component, screen } from '#engine';

/** Fits its node to the screen whenever it appears and whenever the window changes. */
export abstract class ScreenComponent extends Component {
  private off: (() => void) | null = null;

  protected abstract adapt(): void;

  override onEnable(): void {
    this.off = screen.onResize(this.adapt, this);
    this.adapt();
  }

  override onDisable(): void {
    this.off?.();
    this.off = null;
  }
}
