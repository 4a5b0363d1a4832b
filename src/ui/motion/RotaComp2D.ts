import { Component, tween, tweens } from '#engine';

/** Wobbles its node repeatedly between `play` and `stop`, as for a chest that can be opened. */
export class RotaComp2D extends Component {
  /** Seconds for each swing, and before each wobble. */
  duration = 0.2;
  delay = 1.2;

  play(): void {
    const { node, duration } = this;
    tweens.stopTarget(node);
    const wobble = tween(node).delay(this.delay);
    for (const angle of [-15, 15, -15, 15, 0]) wobble.to(duration, { angle });
    wobble.forever().start();
  }

  stop(): void {
    tweens.stopTarget(this.node);
    this.node.angle = 0;
  }
}
