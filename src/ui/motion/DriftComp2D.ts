import { Component, tween, tweens } from '#engine';

/** Seconds for each way. */
const WAY = 8;

/** Drifts to one side and back, as clouds and leaves do: each time it appears as far as it likes. */
export class DriftComp2D extends Component {
  /** Farthest, in units; below 0 to the left. */
  reach = 100;

  private home = 0;

  override onEnable(): void {
    this.home = this.node.x;
    const x = this.home + Math.trunc(this.reach * Math.random());
    tween(this.node).to(WAY, { x }).to(WAY, { x: this.home }).forever().start();
  }

  override onDisable(): void {
    tweens.stopTarget(this.node);
    this.node.x = this.home;
  }
}
