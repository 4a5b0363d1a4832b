import { Component, Label, type Node } from '#engine';
import { getNumStr } from '#shell/text/numbers';

/** Seconds that the light part takes to run down after a hit. */
const CHASE_SECONDS = 0.35;

/**
 * The number and the bar of an occupant. A hit only notes the new value: however many strike in one frame, it is drawn
 * once.
 */
export class Enemy_HPBar extends Component {
  bar!: Node;
  /** Runs down behind the bar, so that the eye sees how much a hit took. */
  chase: Node | null = null;
  txt!: Node;
  bossIcon: Node | null = null;

  totalHp = 1000;
  currenHp = 0;

  private fullWidth = 0;
  private isStale = false;
  /** Share of the bar that the light part still covers. */
  private chased = 0;

  /** Without a total the old one stays. */
  setlHp(current: number, total = 0, isBoss = false): void {
    if (total) this.totalHp = total;
    this.currenHp = current;
    this.isStale = true;
    if (this.bossIcon) this.bossIcon.active = isBoss;
  }

  override lateUpdate(dt: number): void {
    const share = Math.max(0, Math.min(1, this.currenHp / this.totalHp));
    if (this.isStale) this.draw(share);
    if (!this.chase || this.chased === share) return;
    this.chased = Math.max(share, this.chased - dt / CHASE_SECONDS);
    this.chase.width = this.fullWidth * this.chased;
  }

  private draw(share: number): void {
    this.isStale = false;
    this.fullWidth ||= this.bar.width;
    this.bar.width = this.fullWidth * share;
    const label = this.txt.get(Label);
    if (label) label.text = getNumStr(this.currenHp);
  }
}
