import { Component, clamp, Label, type Node, ProgressBar } from '#engine';
import { getNumStr } from '#shell/text/numbers';

/** Maximum distance from the centre of the field, which keeps the bar on screen. */
const REACH = 283;
/** Distance above the hero: between its head and the field, clear of the partners. */
const ABOVE = 76;

/** The main hero's hit points, with a shield drawn over them. */
export class Hero_HPBar extends Component {
  /** The node that the bar follows. */
  hero: Node | null = null;
  bar!: Node;
  hudunBar!: Node;
  txt!: Node;

  private totalHp = 1000;
  private fullWidth = 0;

  /** Follows the hero, clamped to the screen. */
  override lateUpdate(): void {
    const { hero } = this;
    if (hero) this.node.setPosition(clamp(hero.x, -REACH, REACH), hero.y + ABOVE);
  }

  setlHp(current: number, total: number, shield = 0): void {
    this.fullWidth ||= this.hudunBar.width;
    if (total) this.totalHp = total;
    const label = this.txt.get(Label);
    if (label) label.text = getNumStr(current);
    const bar = this.bar.get(ProgressBar);
    if (bar) bar.progress = current / this.totalHp;
    this.hudunBar.active = shield > 0;
    if (shield > 0) this.hudunBar.width = this.fullWidth * Math.min(1, shield / this.totalHp);
  }
}
