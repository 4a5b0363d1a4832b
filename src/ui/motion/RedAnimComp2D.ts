/*
 * Runs two independent endless tweens, one swinging `img_1` around 0 degrees and the other
 * swinging `img_2` around -35, from enable until disable.
 */
import { Component, type Node, tween, tweens } from '#engine';

/** Shakes the two parts of a badge, again and again. */
export class RedAnimComp2D extends Component {
  /** Seconds for each swing, and before each shake. */
  duration = 0.2;
  delay = 1.2;

  override onEnable(): void {
    this.shake(this.node.child('img_1'), 0, [-15, 15, -15, 15, -15, 15]);
    this.shake(this.node.child('img_2'), -35, [-25, -45, -25, -45, -25, -45]);
  }

  override onDisable(): void {
    for (const part of this.node.children) tweens.stopTarget(part);
  }

  private shake(part: Node | null, rest: number, swings: number[]): void {
    if (!part) return;
    tweens.stopTarget(part);
    // Disabling stops a part mid-swing without resetting its angle, so the rest angle is set here.
    part.angle = rest;
    const [first = rest, ...others] = swings;
    const shake = tween(part).delay(this.delay).to(this.duration, { angle: first, scaleX: 1.1, scaleY: 1.1 });
    // With six swings a cycle takes 1.2 + 6 * 0.2 + 0.2 = 2.6 seconds.
    for (const angle of others) shake.to(this.duration, { angle });
    shake.to(this.duration, { angle: rest, scaleX: 1, scaleY: 1 }).forever().start();
  }
}
