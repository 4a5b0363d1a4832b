/*
 * Draws the offer and redraws it whenever the refresh event arrives while the tip is open. The
 * same `info` object supplies the price, the rewards and the purchase.
 */
import { PassBuyTip } from '#features/common/ladder/PassBuyTip';
import { GameEvent } from '#shell/events/GameEvent';
import { ActivityUtil } from './ActivityUtil.ts';
import type { SubActivityZhanlingInfo } from './SubActivityZhanlingInfo.ts';

/** Sells the battle pass of an activity. */
export class PrefabTip_BuyZhanling extends PassBuyTip {
  override onUIOpen({ info }: { info: SubActivityZhanlingInfo }): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_ZHANLING_REFRESH, () => this.refreshView(info));
    this.refreshView(info);
  }

  private refreshView(info: SubActivityZhanlingInfo): void {
    this.showOffer({
      title: ActivityUtil.getSubActivityZhanLingName(info.mainActivityId),
      price: info.priceStr,
      rewards: (all) => info.getBuyRewards(all),
      // The claim is requested only from the callback of the purchase, and `done` is handed on to
      // the claim.
      buyAndClaim: (done) => info.reqBuy(() => info.reqRewardTask(done)),
    });
  }
}
