/*
 * Lets a developer fill in rows of item ids and amounts and requests those items in one go. The
 * grants array is the source of truth: its length sets the row count, and the list's render
 * callback binds each record to a reused row. Editing an id box opens one shared item picker,
 * which writes its choice back to the row that opened it. Confirming filters out unknown ids
 * before any request is sent.
 */
import { bindView, EditBox, List, Toggle } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { ItemJson } from '#shell/tables/ItemJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { fitScroll } from '#ui/tips/fitCard';
import type { auto_PrefabUI_BagAddGM_Panel } from '#views';
import { type Grant, GrantRow } from './GrantRow.ts';

/** Height of a row with its gap, and the number of rows from which the list scrolls. */
const LINE = 84;
const MOST_LINES = 8;
const CARD = { least: 500, most: 1180 };

/** For developers: gives any items. */
export class PrefabUI_BagAddGM_Panel extends UIBase {
  private view!: auto_PrefabUI_BagAddGM_Panel;
  private grants: Grant[] = [];
  /** The row for which an item is being picked. */
  private picking: GrantRow | null = null;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const { addItemList, optionList, ed_addItemNum } = this.view;
    const lines = addItemList.get(List) as List;
    lines.render = (row, index) => {
      const grant = this.grants[index];
      const line = row.get(GrantRow);
      if (!grant || !line) return;
      line.onBaseRender(grant);
      // Rows are rendered repeatedly, so the panel's earlier handler is dropped first; otherwise
      // they would pile up on the box. GrantRow's own handlers are registered with the row as
      // target, not the panel.
      line.idBox.offTarget(this);
      line.idBox.on('edit-began', () => this.openPicker(line), this);
    };
    const options = optionList.get(List) as List;
    options.render = (row, index) => {
      const { id, name } = ItemJson.jsonData[index] ?? {};
      this.setText(row.find('lb_itemId'), id ?? '');
      this.setText(row.find('lb_itemName'), Language.getStrByStr(name ?? ''));
    };
    options.onSelect = (_row, index) => this.pick(index);
    ed_addItemNum.on('edit-done', (text: string) => this.setLines(Number(text) || 0), this);
  }

  override onUIOpen(): void {
    const { btn_queding, btn_noShowOption } = this.view;
    this.grants = [];
    this.setLines(1);
    this.closePicker();
    this.onTapEvent(btn_queding, this.give);
    this.onTapEvent(btn_noShowOption, this.closePicker);
  }

  private setLines(count: number): void {
    const { Panel, addItemList } = this.view;
    const wanted = Math.max(1, Math.floor(count));
    // Records are kept by index, so growing from 2 to 4 rows keeps what was typed in the first
    // two, and shrinking discards the tail. The count is at least 1: input such as 'abc' arrives
    // as 0 and still leaves one row.
    this.grants = Array.from({ length: wanted }, (_, i) => this.grants[i] ?? { id: '', num: '' });
    fitScroll(Panel, addItemList, [CARD.least, CARD.most], LINE * Math.min(wanted, MOST_LINES));
    (addItemList.get(List) as List).count = wanted;
  }

  // ---- the list of items -------------------------------------------------------------------------------------------

  private openPicker(line: GrantRow): void {
    const { nd_options, img_optionBg, optionList, Panel } = this.view;
    const box = line.idBox;
    // A point half the box's height below its origin, in world coordinates, because the box and
    // the picker's background have different parents.
    const { y } = box.toWorld(0, -box.height / 2);
    this.picking = line;
    nd_options.active = true;
    // Level with the edit box, but inside the card.
    img_optionBg.y = Math.max(Panel.toLocal(0, y).y, img_optionBg.height - Panel.height / 2);
    const options = optionList.get(List) as List;
    options.resetSelection();
    options.count = ItemJson.jsonData.length;
    options.scrollTo(0);
  }

  private pick(index: number): void {
    const item = ItemJson.jsonData[index];
    const { picking } = this;
    if (!item || !picking) return;
    picking.idBox.get(EditBox)?.blur();
    picking.setId(item.id);
    this.closePicker();
  }

  private closePicker(): void {
    this.view.nd_options.active = false;
    this.picking = null;
  }

  // ---- giving ------------------------------------------------------------------------------------------------------

  private give(): void {
    const items = ItemManager.getInstance();
    // Read once, so that recording the current amounts and showing the rewards either both happen
    // or both don't, even if the toggle changes while requests are pending.
    const shows = this.view.Toggle.get(Toggle)?.checked ?? false;
    if (shows) items.recordsCurNum();
    const known = this.grants.filter(({ id }) => {
      const isKnown = ItemJson.jsonData.some((item) => item.id === Number(id));
      if (!isKnown) console.error(`道具配置表不存在该道具ID: ${Number(id)}`);
      return isKnown;
    });
    // The last index refers to the filtered list, so an unknown id in the final row doesn't
    // suppress the reward display. An amount that is 0 or not a number becomes 1.
    known.forEach(({ id, num }, i) => {
      const isLast = i === known.length - 1;
      items.reqAddItem(Number(id), Number(num) || 1, () => {
        if (isLast && shows) items.doShowGetRewardByRecords();
      });
    });
  }
}
