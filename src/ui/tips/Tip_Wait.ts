import { Component } from '#engine';

/** Seconds before it becomes visible, and the ring's speed in degrees per second. */
const SHOW_DELAY = 1.5;
const TURN = -180;

/** Blocks the screen, and shows a spinner after a delay. */
export class Tip_Wait extends Component {
  override start(): void {
    this.node.opacity = 0;
    this.scheduleOnce(() => {
      this.node.opacity = 255;
    }, SHOW_DELAY);
  }

  override update(dt: number): void {
    const ring = this.node.child('nodeIcon');
    if (ring) ring.angle += TURN * dt;
  }
}
