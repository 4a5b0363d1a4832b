import { bindView } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import type { auto_PrefabUI_BoxChoosePanel } from '#views';
import { BoxPanel } from './BoxPanel.ts';
import { PrefabUI_BoxChooseItem } from './PrefabUI_BoxChooseItem.ts';

/** Row height, including the gap. */
const ROW = 132;

/** Opens choice boxes: the player picks one reward for each box. */
export class PrefabUI_BoxChoosePanel extends BoxPanel {
  private boxes = 0;
  /** Number of boxes by selected item id. */
  private chosen = new Map<number, number>();

  override onUIOpen({ id, num }: { id: number; num: number }): void {
    const { ItemIcon, lb_names, btn_open } = bindView<auto_PrefabUI_BoxChoosePanel>(this.node);
    this.boxes = num;
    this.chosen = new Map();
    this.showBox(ItemIcon, lb_names, { id, num, isShowNum: true });
    this.initEvent(GameEvent.EVENT_BOX_CHOOSE, (item: number, count: number) => {
      this.chosen.set(item, count);
      this.drawRows();
    });
    this.onTapEvent(btn_open, () => this.openBoxes(this.total, this.selection()));
    this.drawRows();
  }

  private get total(): number {
    return [...this.chosen.values()].reduce((sum, count) => sum + count, 0);
  }

  private selection(): Record<string, number> {
    const { items = [] } = this.box ?? {};
    return Object.fromEntries([...this.chosen].map(([item, count]) => [items.indexOf(item), count]));
  }

  /** The maximum of a row is its own count plus the unassigned boxes. */
  private drawRows(): void {
    const { items = [], item_num = [] } = this.box ?? {};
    const left = this.boxes - this.total;
    const list = this.fitList(bindView<auto_PrefabUI_BoxChoosePanel>(this.node).sc, ROW * items.length);
    list.render = (row, i) => {
      const [id = 0, num = 1] = [items[i], item_num[i]];
      const count = this.chosen.get(id) ?? 0;
      row.get(PrefabUI_BoxChooseItem)?.onBaseRender({ id, num, count, most: left + count });
    };
    list.count = items.length;
  }
}
