import { Component, instantiate, type Node, tween, tweens } from '#engine';

const between = (from: number, to: number): number => from + (to - from) * Math.random();

/** Sends clouds across its node one after another, at random heights. */
export class PassingClouds extends Component {
  /** Template of the clouds. */
  cloud: Node | null = null;

  override onEnable(): void {
    this.send(0.5);
  }

  override onDisable(): void {
    this.unscheduleAll();
    for (const cloud of this.node.children.filter((child) => child !== this.cloud)) {
      tweens.stopTarget(cloud);
      cloud.destroy();
    }
  }

  /** `from` is the fraction of the distance at which the cloud starts. */
  private send(from = 0): void {
    if (!this.cloud) return;
    const far = (this.node.width + this.cloud.width) / 2;
    const cloud = this.node.add(instantiate(this.cloud));
    cloud.setPosition(far * (2 * from - 1), between(-0.4, 0.4) * this.node.height);
    cloud.active = true;
    tween(cloud)
      .to(between(10, 18) * (1 - from), { x: far })
      .call(() => cloud.destroy())
      .start();
    this.scheduleOnce(() => this.send(), between(8, 12));
  }
}
