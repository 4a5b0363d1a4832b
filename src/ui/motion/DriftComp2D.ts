import { Component, tween, tweens } from '#engine';

/** Seconds per direction. */
const SECONDS = 8;

/** Moves its node sideways and back, by a random distance that is chosen whenever it is enabled. */
export class DriftComp2D extends Component {
  /** Maximum distance in units; negative for the left. */
  reach = 100;

  private home = 0;

  override onEnable(): void {
    this.home = this.node.x;
    const x = this.home + Math.trunc(this.reach * Math.random());
    tween(this.node).to(SECONDS, { x }).to(SECONDS, { x: this.home }).forever().start();
  }

  override onDisable(): void {
    tweens.stopTarget(this.node);
    this.node.x = this.home;
  }
}
