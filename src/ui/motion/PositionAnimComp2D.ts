import { PingPong } from './PingPong.ts';

/** Moves its node up and down, starting from its current position. */
export class PositionAnimComp2D extends PingPong {
  startY = 0;
  endY = 0;

  protected ends(): [number, number] {
    return [this.startY, this.endY];
  }

  protected get value(): number {
    return this.node.y;
  }

  protected set value(y: number) {
    this.node.y = y;
  }
}
