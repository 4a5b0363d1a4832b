/*
 * Turns touches on a grid into an ordered list of cell indexes that can be printed to the console.
 * A press or drag goes through `touch`, which adds or removes the cell under the finger depending
 * on the current mode and updates its point. The list and the points must change together, so
 * clearing resets both.
 */
import { bindView, type Touch } from '#engine';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_QingchangTest } from '#views';
import { spotOn } from './spotOn.ts';

/** For designers: marks the cells of a daily clear and prints them in the format of its table. */
export class PrefabUI_QingchangTest extends UIBase {
  private view!: auto_PrefabUI_QingchangTest;
  private adds = true;
  private isTouching = false;
  /** In the order in which they were marked. */
  private marked: number[] = [];

  protected override onUILoad(): void {
    const view = bindView<auto_PrefabUI_QingchangTest>(this.node);
    this.view = view;
    view.cells.on('touchstart', (touch: Touch) => {
      this.isTouching = true;
      this.touch(touch);
    });
    view.cells.on('touchmove', (touch: Touch) => this.isTouching && this.touch(touch));
    // A cancelled touch must end the drag too, or later moves would go on marking cells.
    for (const end of ['touchend', 'touchcancel']) {
      view.cells.on(end, () => {
        this.isTouching = false;
      });
    }
  }

  override onUIOpen(): void {
    const { btn_control, btn_trans, btn_clear } = this.view;
    this.onTapEvent(btn_control, () => {
      this.adds = !this.adds;
      this.drawMode();
    });
    this.onTapEvent(btn_trans, this.print);
    this.onTapEvent(btn_clear, this.clear);
    // The mode is not reset on opening, so the label is drawn from its current value.
    this.drawMode();
    this.clear();
  }

  private drawMode(): void {
    this.setText(this.view.lb_control, Language.getStrByStr(this.adds ? '增加' : '删除'));
  }

  private touch(touch: Touch): void {
    const cell = spotOn(this.view.cells, touch)?.cell;
    // Skips cells already in the wanted state, so a drag that lingers on a cell adds it once. With
    // [4, 9] marked, adding 9 does nothing and adding 12 gives [4, 9, 12].
    if (cell === undefined || this.marked.includes(cell) === this.adds) return;
    this.marked = this.adds ? [...this.marked, cell] : this.marked.filter((one) => one !== cell);
    this.drawCell(cell, this.adds);
  }

  private drawCell(cell: number, isMarked: boolean): void {
    const point = this.view.cells.child(`cell${cell}`)?.child('point');
    if (point) point.active = isMarked;
  }

  private clear(): void {
    for (const cell of this.view.cells.children.keys()) this.drawCell(cell, false);
    this.marked = [];
  }

  private print(): void {
    console.log('怪物数量：', this.marked.length);
    console.log('怪物位置：', JSON.stringify(this.marked));
  }
}
