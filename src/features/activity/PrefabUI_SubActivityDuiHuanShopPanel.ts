/*
 * Lists the goods of an exchange shop and redraws them after each exchange. Opening asks for the
 * top of the list, while a redraw after an exchange passes `None`. The panel keeps no copy of the
 * goods; it reads them from `info` each time.
 */
import { bindView, List, type Node } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import type { auto_PrefabUI_WuhuiDuiHuanShopPanel } from '#views';
import { PrefabUI_SubActivityDuiHuanItem } from './PrefabUI_SubActivityDuiHuanItem.ts';
import type { SubActivityDuiHuanShopInfo } from './SubActivityDuiHuanShopInfo.ts';
import { SubActivityPanel } from './SubActivityPanel.ts';

/** The exchange shop, where an activity's coins are spent. */
export class PrefabUI_SubActivityDuiHuanShopPanel extends SubActivityPanel<SubActivityDuiHuanShopInfo> {
  private view!: auto_PrefabUI_WuhuiDuiHuanShopPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  /**
   * Reads the bound view, so it works only after `onUILoad` has run.
   */
  protected override get timeLabel(): Node {
    return this.view.lb_time;
  }

  protected override onShow(): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_DUI_HUAN_SHOP_DONE_EX, () => this.refreshView());
    this.refreshView(TopOrBottomType.Top);
  }

  private refreshView(topOrBottom = TopOrBottomType.None): void {
    const { info } = this;
    // Each row carries the shop too, because a cell sends its exchange request through it.
    const rows = info.duiHuanGoodsInfoList.map((goods) => ({ goods, shop: info }));
    refreshList(this.view.sc_items.get(List) as List, rows, PrefabUI_SubActivityDuiHuanItem, { topOrBottom });
  }
}
