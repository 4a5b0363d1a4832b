import { Component } from '#engine';

/** Turns its node for ever. */
export class AngleAnimComp2D extends Component {
  /** Degrees a second. */
  angleSpeed = 360;

  override update(dt: number): void {
    this.node.angle = (this.node.angle + this.angleSpeed * dt) % 360;
  }
}
