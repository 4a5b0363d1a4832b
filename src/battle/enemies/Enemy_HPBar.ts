import { Component, Label, type Node } from '#engine';
import { getNumStr } from '#shell/text/numbers';

/** Seconds that the trailing part of the bar takes to catch up after a hit. */
const CHASE_SECONDS = 0.35;

/** An occupant's health bar and number. Hits only store the value; it is drawn once a frame. */
export class Enemy_HPBar extends Component {
  bar!: Node;
  /** The trailing part of the bar, which shows the recent damage. */
  chase: Node | null = null;
  txt!: Node;
  bossIcon: Node | null = null;

  totalHp = 1000;
  currenHp = 0;

  private fullWidth = 0;
  private isStale = false;
  /** Fill ratio of the trailing part. */
  private chased = 0;

  /** A `total` of 0 keeps the previous total. */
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
