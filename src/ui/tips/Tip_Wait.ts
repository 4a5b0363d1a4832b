import { Component } from '#engine';

/** Seconds before it shows itself, and degrees that its ring turns in one. */
const PATIENCE = 1.5;
const TURN = -180;

/** Covers the screen, and says so when it takes long. */
export class Tip_Wait extends Component {
  override start(): void {
    this.node.opacity = 0;
    this.scheduleOnce(() => {
      this.node.opacity = 255;
    }, PATIENCE);
  }

  override update(dt: number): void {
    const ring = this.node.child('nodeIcon');
    if (ring) ring.angle += TURN * dt;
  }
}
