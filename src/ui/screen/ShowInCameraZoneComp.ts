import { Component, screen } from '#engine';

/** Makes its node transparent while it is off the screen; the node stays active. */
export class ShowInCameraZoneComp extends Component {
  /** Units beyond the screen at which it disappears. */
  addRect = 100;

  private changed: ((visible: boolean, isBelow: boolean) => void) | null = null;
  /** The visibility last reported; null if none since it was enabled. */
  private reported: boolean | null = null;

  /** Called with the first frame and with each change. */
  setChangeCb(callback: ((visible: boolean, isBelow: boolean) => void) | null): void {
    this.changed = callback;
  }

  override onEnable(): void {
    this.reported = null;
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
    if (this.reported === !isAway) return;
    this.reported = !isAway;
    this.changed?.(!isAway, isBelow);
  }
}
