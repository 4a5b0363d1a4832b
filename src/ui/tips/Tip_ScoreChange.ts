import { Component, instantiate, type Node, tween, tweens } from '#engine';
import { Tip_ScoreChangeItem } from './Tip_ScoreChangeItem.ts';

/** Y of the newest row, and the distance between rows. */
const LOWEST = 150;
const STEP = 84;

/** Shows changes of the power score as a stack of rows, the newest at the bottom. */
export class Tip_ScoreChange extends Component {
  private item: Node | null = null;
  /** Visible rows, newest first. */
  private rows: Tip_ScoreChangeItem[] = [];
  private readonly spare: Tip_ScoreChangeItem[] = [];

  override onLoad(): void {
    this.item = this.node.child('nd_show')?.detach() ?? null;
  }

  show(old: number, now: number): void {
    const row = this.spare.pop() ?? this.make();
    if (!row) return;
    this.node.add(row.node).setPosition(0, 0).active = true;
    this.rows.unshift(row);
    row.show(old, now, () => this.drop(row));
    this.rows.forEach(({ node }, i) => {
      tweens.stopTarget(node);
      tween(node)
        .to(0.25, { x: 0, y: STEP * i + LOWEST })
        .start();
    });
  }

  override onDestroy(): void {
    this.item?.destroy();
    for (const { node } of this.spare) node.destroy();
  }

  private make(): Tip_ScoreChangeItem | null {
    return this.item && instantiate(this.item).getOrAdd(Tip_ScoreChangeItem);
  }

  private drop(row: Tip_ScoreChangeItem): void {
    tweens.stopTarget(row.node);
    row.node.detach();
    this.rows = this.rows.filter((other) => other !== row);
    this.spare.push(row);
  }
}
