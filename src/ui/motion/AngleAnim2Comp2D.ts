import { PingPong } from './PingPong.ts';

/** Swings its node between two angles. The rate is the square of `speed`. */
export class AngleAnim2Comp2D extends PingPong {
  startAngle = 1;
  endAngle = 1;

  override onEnable(): void {
    this.node.angle = this.startAngle;
    this.begin(this.speed);
  }

  protected ends(): [number, number] {
    return [this.startAngle, this.endAngle];
  }

  protected get value(): number {
    return this.node.angle;
  }

  protected set value(angle: number) {
    this.node.angle = angle;
  }
}
