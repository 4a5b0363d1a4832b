import { PingPong } from './PingPong.ts';

/** Pulses its node's scale. It overrides any other change of the scale. */
export class ScaleAnimComp2D extends PingPong {
  startScaleX = 1;
  endScaleX = 1;
  startScaleY = 1;
  endScaleY = 1;

  private share: number | null = null;

  /** Both axes are driven by one fraction from 0 to 1. */
  protected ends(): [number, number] {
    const isStill = this.startScaleX === this.endScaleX && this.startScaleY === this.endScaleY;
    return [0, isStill ? 0 : 1];
  }

  protected get value(): number {
    this.share ??= this.shareOfNode();
    return this.share;
  }

  protected set value(share: number) {
    this.share = share;
    const at = (from: number, to: number) => from + (to - from) * share;
    this.node.setScale(at(this.startScaleX, this.endScaleX), at(this.startScaleY, this.endScaleY));
  }

  private shareOfNode(): number {
    const { node, startScaleX, endScaleX, startScaleY, endScaleY } = this;
    if (startScaleX !== endScaleX) return (node.scaleX - startScaleX) / (endScaleX - startScaleX);
    return (node.scaleY - startScaleY) / (endScaleY - startScaleY);
  }
}
