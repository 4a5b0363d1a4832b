import { Component } from '#engine';

/** Rotates its node at a constant speed. */
export class AngleAnimComp2D extends Component {
  /** Degrees a second. */
  angleSpeed = 360;

  override update(dt: number): void {
    this.node.angle = (this.node.angle + this.angleSpeed * dt) % 360;
  }
}
