import { Component, screen } from '#engine';

/** Draws its node only near the screen. It stays alive. */
export class ShowInCameraZoneComp extends Component {
  /** Units beyond the screen at which it disappears. */
  addRect = 100;

  private changed: ((visible: boolean, isBelow: boolean) => void) | null = null;
  /** What was told last; null: nothing since it was enabled. */
  private told: boolean | null = null;

  /** Called with the first frame and with each change. */
  setChangeCb(callback: ((visible: boolean, isBelow: boolean) => void) | null): void {
    this.changed = callback;
  }

  override onEnable(): void {
    this.told = null;
  }

  override lateUpdate(): void {
    const { node, addRect } = this;
    if (!node.parent) return;
    const { x, y } = node.toWorld();
    const { size } = screen;
    const isBelow = y + node.height / 2 < -addRect;
    const isAway =
      isBelow ||
      y - node.height / 2 > size.height + addRect ||
      x + node.width / 2 < -addRect ||
      x - node.width / 2 > size.width + addRect;
    node.opacity = isAway ? 0 : 255;
    if (this.told === !isAway) return;
    this.told = !isAway;
    this.changed?.(!isAway, isBelow);
  }
}
