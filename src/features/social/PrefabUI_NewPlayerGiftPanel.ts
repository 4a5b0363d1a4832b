/*
 * Lists the starter gifts and counts down to the end of the offer. Enabling the page and each shop
 * event run `refreshView`, which replaces the countdown and redraws the rows from the shop's gift
 * packs.
 */
import { bindView, Label, List } from '#engine';
import { ShopManager } from '#features/shop/ShopManager';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { Language } from '#shell/text/Language';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_NewPlayerGiftPanel } from '#views';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';
import { PrefabUI_NewPlayerGiftItem } from './PrefabUI_NewPlayerGiftItem.ts';

/** The starter-gift page of the welfare panel. It redraws whenever its node is enabled. */
export class PrefabUI_NewPlayerGiftPanel extends UIBase {
  protected override onUIEnable(): void {
    this.initEvent(GameEvent.EVENT_REFRESH_SHOP, () => this.refreshView());
    this.refreshView();
  }

  private refreshView(): void {
    const { lb_time, sc_gifts } = bindView<auto_PrefabUI_NewPlayerGiftPanel>(this.node);
    const programme = NewPlayerActiveManager.getInstance();
    // `splice(0)` empties the inherited array and returns its entries, so the previous countdown
    // is stopped before a new one takes the same label, and it is not left there to be disposed a
    // second time.
    for (const countdown of this._disposeArr.splice(0)) countdown.dispose();
    const component = lb_time.get(Label) as Label;
    const format = Language.getStrByStr('剩余时间:dd天hh:mm:ss');
    this._disposeArr.push(new Countdown({ component, endTime: programme.getGiftEndTime(), format }));
    refreshList(
      sc_gifts.get(List) as List,
      ShopManager.getInstance().giftPacks.getStartGiftInfos(),
      PrefabUI_NewPlayerGiftItem,
    );
  }
}
