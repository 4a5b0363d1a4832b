/*
 * Shows the bag as two grids, of which the selected tab makes one visible. Opening, switching tabs
 * and the two refresh events all end in updateView, which rebuilds the visible page from the
 * managers. The page field is the shared state: it decides which grid is active and which list is
 * filled. The hidden page isn't updated, as it is filled anew when its tab is chosen.
 */
import { bindView, List } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { showSpine } from '#ui/motion/showSpine';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { TabComponent } from '#ui/widgets/TabComponent';
import type { auto_PrefabUI_BagPanel } from '#views';
import { EquipmentManager } from './EquipmentManager.ts';
import { PrefabUI_BagEquipmentItem } from './PrefabUI_BagEquipmentItem.ts';
import { PrefabUI_BagItem } from './PrefabUI_BagItem.ts';

const COLUMNS = 5;
/** Minimum number of cells shown. */
const FEWEST = 30;
/**
 * These numbers are the tab indexes, so they must match the order of the tabs in the view.
 */
const [ITEMS, EQUIPMENT] = [0, 1];

interface BagRequest {
  tabSelectIdx?: number;
  /** Shows a pointer at the dismantle button. */
  isGuideDelEquip?: boolean;
}

/** The bag, with one page for items and one for equipment. */
export class PrefabUI_BagPanel extends UIBase {
  private view!: auto_PrefabUI_BagPanel;
  private page = ITEMS;
  private pointsAtDel = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(request?: BagRequest): void {
    // Opening without a request, or with a partial one, starts on the items page and without the
    // pointer.
    const { tabSelectIdx = ITEMS, isGuideDelEquip = false } = request ?? {};
    this.page = tabSelectIdx;
    this.pointsAtDel = isGuideDelEquip;
    const tabs = this.view.nd_tabContent.get(TabComponent) as TabComponent;
    tabs.defaultSellect = tabSelectIdx;
    tabs.chooseEvent = (index) => {
      this.page = index;
      this.updateView();
    };
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, this.updateView);
    this.initEvent(GameEvent.EVENT_REFRESH_EQUIPMENTLIST, this.updateView);
    this.onTapEvent(this.view.btn_del, this.onBtnDel);
    // Draws the first page directly, without relying on the tab component to report its default
    // tab.
    this.updateView();
  }

  private updateView(): void {
    const { nd_item, nd_equipment } = this.view;
    nd_item.active = this.page === ITEMS;
    nd_equipment.active = this.page === EQUIPMENT;
    if (this.page === ITEMS) this.updateViewForItem();
    else this.updateViewForEquipment();
  }

  /** Shows the held items, padded with empty cells to a full row plus one more row. */
  private updateViewForItem(): void {
    const ids = ItemManager.getInstance().getBagIdList();
    const list = this.view.sc.get(List) as List;
    // Indexes past the last held item give id 0, which the cell draws as empty.
    list.render = (row, index) => row.get(PrefabUI_BagItem)?.onBaseRender({ id: ids[index] ?? 0 });
    // With 32 items this is 5 * 7 + 5 = 40 cells; with 12 it is 20, which the minimum raises to
    // 30.
    list.count = Math.max(FEWEST, COLUMNS * Math.ceil(ids.length / COLUMNS) + COLUMNS);
  }

  /** The grid ends with cells that are for sale. */
  private updateViewForEquipment(): void {
    const equipment = EquipmentManager.getInstance();
    const pieces = equipment.getEquipmentInfosBySort(equipment.getAllList());
    const { packItemNum: cells } = equipment;
    const list = this.view.equipmentSc.get(List) as List;
    // The closure keeps the sorted pieces and the cell count of this update, so a change in either
    // shows up only after updateView has run again.
    list.render = (row, index) =>
      row.get(PrefabUI_BagEquipmentItem)?.onBaseRender({ piece: pieces[index], isLocked: index >= cells });
    // With 32 cells, 3 fill the row and 5 more follow, giving 40. With 30 cells the remainder is
    // 0, so a whole row is added before the extra one, also giving 40.
    list.count = cells + (COLUMNS - (cells % COLUMNS)) + COLUMNS;
    const count = { num0: pieces.length, num1: cells };
    this.setText(this.view.lb_equipmentNum, Language.getStrByStr('{num0}/{num1}', count));
    if (this.pointsAtDel) showSpine(this.view.nd_finger, 'idle', 2);
  }

  private onBtnDel(): void {
    this.view.nd_finger.active = false;
    ui.open('PrefabUI_EquipmentDelPanel');
  }
}
