/*
 * Shows the login-day rewards and claims them together. The button and a tap on a row, which
 * arrives as an event, share claimAll, and the update event redraws the list and the button area.
 * Subscribing and drawing happen in onUIEnable, so the page is current whenever its tab is opened.
 */
import { bindView, List } from '#engine';
import { claim } from '#features/common/claim';
import { GameEvent } from '#shell/events/GameEvent';
import { DrawSignInJson } from '#shell/tables/DrawSignInJson';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_QianChouGiftPanel } from '#views';
import { PrefabUI_QianChouGiftItem } from './PrefabUI_QianChouGiftItem.ts';
import { ShopManager } from './ShopManager.ts';

/** Days kept in view before the latest login day. */
const BEFORE = 4;

/** The login-day page of the welfare panel. It redraws whenever its node is enabled. */
export class PrefabUI_QianChouGiftPanel extends UIBase {
  private view!: auto_PrefabUI_QianChouGiftPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIEnable(): void {
    const { loginGift } = ShopManager.getInstance();
    const claimAll = (): void => claim((done) => loginGift.reqQianChouGiftGetAllReward(done));
    this.initEvent(GameEvent.EVENT_UPDATE_QIAN_CHOU_GIFT, () => this.updateView());
    this.initEvent(GameEvent.EVENT_QIAN_CHOU_GIFT_CLICK_ONE_REWARD, claimAll);
    this.onTapEvent(this.view.btn_getAll, claimAll);
    this.updateView();
  }

  private updateView(): void {
    const { sc_reward, img_gotAll, btn_getAll, red_canGetAll, btn_tomorrow } = this.view;
    const { loginGift } = ShopManager.getInstance();
    const { isQianChouGiftGotAllReward: isOver, isQianChouGiftCanGetAll: isWaiting } = loginGift;
    const newest = loginGift.qianChouGiftLoginNum - 1;
    // newest is the index of the latest login day. Up to index 7 the list stays at the top; after
    // that it starts four rows earlier, so 9 login days give newest 8 and listId 4.
    refreshList(sc_reward.get(List) as List, DrawSignInJson.jsonData, PrefabUI_QianChouGiftItem, {
      scrollTo: { listId: newest <= 2 * BEFORE - 1 ? 0 : newest - BEFORE, timeInSecond: 0 },
    });
    img_gotAll.active = isOver;
    // One of three nodes is shown: all taken, something to claim, or come back tomorrow. isOver
    // wins over isWaiting.
    btn_getAll.active = !isOver && isWaiting;
    red_canGetAll.active = isWaiting;
    btn_tomorrow.active = !isOver && !isWaiting;
  }
}
