/*
 * Fills the shared pass dialog with the title, price and rewards of one fund, and fills it again
 * when the fund refresh event arrives, for the fund id it was opened with.
 */
import { PassBuyTip } from '#features/common/ladder/PassBuyTip';
import { GameEvent } from '#shell/events/GameEvent';
import { FUNDS } from '#shell/rules/funds';
import { Language } from '#shell/text/Language';
import { FoundManager, foundDescMap } from './FoundManager.ts';
import { ShopManager } from './ShopManager.ts';

/** Sells the pass of a growth fund. */
export class PrefabUI_FoundationBuyTip extends PassBuyTip {
  override onUIOpen({ foundId }: { foundId: number }): void {
    this.initEvent(GameEvent.EVENT_REFRESH_FOUNDATION, () => this.refreshView(foundId));
    this.refreshView(foundId);
  }

  private refreshView(foundId: number): void {
    const [funds, shop] = [FoundManager.getInstance(), ShopManager.getInstance()];
    const passId = FUNDS[foundId]?.foundShopId ?? 0;
    this.showOffer({
      title: Language.getStrByStr(foundDescMap[foundId]?.name ?? ''),
      price: shop.getShopInfo(passId)?.priceStr ?? '',
      rewards: (all) => funds.getBuyRewards(foundId, all),
      // The claim request is sent from the purchase callback, so the pass is bought first; done is
      // passed on to the claim.
      buyAndClaim: (done) => shop.reqShopBuy(passId, 1, false, () => funds.reqRewardTask(foundId, done)),
    });
  }
}
