import { Component, Label, type Node, ProgressBar } from '#engine';
import { getNumStr } from '#shell/text/numbers';

/** The main hero's hit points, with a shield drawn over them. */
export class Hero_HPBar extends Component {
  bar!: Node;
  hudunBar!: Node;
  txt!: Node;

  private totalHp = 1000;
  private fullWidth = 0;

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
