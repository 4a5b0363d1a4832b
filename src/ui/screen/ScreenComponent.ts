import { Component, screen } from '#engine';

/** Base of components that fit their node to the screen when it is enabled and when the window is resized. */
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
