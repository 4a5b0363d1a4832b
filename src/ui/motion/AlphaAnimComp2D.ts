import { PingPong } from './PingPong.ts';

/** Fades its node in and out. The rate is the square of `speed`. */
export class AlphaAnimComp2D extends PingPong {
  /** 0 to 1. */
  startAlpha = 1;
  endAlpha = 1;

  override onEnable(): void {
    this.node.opacity = 255 * this.startAlpha;
    this.begin(this.speed);
  }

  protected ends(): [number, number] {
    return [255 * this.startAlpha, 255 * this.endAlpha];
  }

  protected get value(): number {
    return this.node.opacity;
  }

  protected set value(opacity: number) {
    this.node.opacity = opacity;
  }
}
