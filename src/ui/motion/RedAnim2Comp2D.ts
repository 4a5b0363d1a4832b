import { Component, tween, tweens } from '#engine';

/** Lets a badge's picture hop twice, again and again. */
export class RedAnim2Comp2D extends Component {
  /** Seconds for each half of a hop, and before each pair. */
  duration = 0.2;
  delay = 1.2;

  override onEnable(): void {
    const picture = this.node.child('img_1');
    if (!picture) return;
    const hops = tween(picture).delay(this.delay);
    for (const y of [10, 0, 10, 0]) hops.to(this.duration, { x: 0, y });
    hops.forever();
    // A random start delay keeps neighbouring badges out of step.
    tween(picture)
      .delay(Math.random())
      .call(() => hops.start())
      .start();
  }

  override onDisable(): void {
    const picture = this.node.child('img_1');
    if (!picture) return;
    tweens.stopTarget(picture);
    picture.setPosition(0, 0);
  }
}
