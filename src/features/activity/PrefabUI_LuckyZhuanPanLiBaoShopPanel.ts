/*
 * Fills the pack list on opening and again after each purchase event. Only the first fill asks for
 * the top of the list; later ones pass `None`.
 */
import { GameEvent } from '#shell/events/GameEvent';
import { TopOrBottomType } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { LuckyZhuanPanManager } from './LuckyZhuanPanManager.ts';
import { PrefabUI_LuckyZhuanPanLiBaoItem } from './PrefabUI_LuckyZhuanPanLiBaoItem.ts';
import { showPacks } from './showPacks.ts';

/** The gift-pack shop that sells keys for the wheel. */
export class PrefabUI_LuckyZhuanPanLiBaoShopPanel extends UIBase {
  override onUIOpen(): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_LIMIT_LI_BAO_BOUGHT, () => this.updateViewForLibaoList());
    this.updateViewForLibaoList(TopOrBottomType.Top);
  }

  private updateViewForLibaoList(topOrBottom = TopOrBottomType.None): void {
    const part = LuckyZhuanPanManager.getInstance().limitLiBaoSubActivityData;
    const list = this.node.find('sc_liBao');
    // Without sub-activity data or a list node nothing is drawn, and the list keeps what it had.
    if (part && list) showPacks(list, part, PrefabUI_LuckyZhuanPanLiBaoItem, topOrBottom);
  }
}
