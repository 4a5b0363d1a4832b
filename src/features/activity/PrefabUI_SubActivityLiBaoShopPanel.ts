import { bindView, List, type Node } from '#engine';
import { EBuyState } from '#shell/data/ShopConst';
import { GameEvent } from '#shell/events/GameEvent';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import type { auto_PrefabUI_WuhuiLiBaoShopPanel } from '#views';
import type { ShopInfo } from '../shop/ShopInfo.ts';
import { PrefabUI_SubActivityLiBaoItem } from './PrefabUI_SubActivityLiBaoItem.ts';
import type { SubActivityLimitLiBaoInfo } from './SubActivityLimitLiBaoInfo.ts';
import { SubActivityPanel } from './SubActivityPanel.ts';

const isSoldOut = (info: ShopInfo): number => Number(info.buyState() === EBuyState.soldOut);

/** The gift packs of an activity. What is sold out comes last. */
export class PrefabUI_SubActivityLiBaoShopPanel extends SubActivityPanel<SubActivityLimitLiBaoInfo> {
  private view!: auto_PrefabUI_WuhuiLiBaoShopPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override get timeLabel(): Node {
    return this.view.lb_time;
  }

  protected override onShow(): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_LIMIT_LI_BAO_BOUGHT, () => this.refreshView());
    this.refreshView(TopOrBottomType.Top);
  }

  private refreshView(topOrBottom = TopOrBottomType.None): void {
    const goods = this.info.goods.sort((a, b) => isSoldOut(a) - isSoldOut(b) || a.c.id - b.c.id);
    const rows = goods.map((goods) => ({ goods, actId: this.info.entityId }));
    refreshList(this.view.sc_liBao.get(List) as List, rows, PrefabUI_SubActivityLiBaoItem, { topOrBottom });
  }
}
