import type { ShopInfo } from '#features/shop/ShopInfo';
import { ShopManager } from '#features/shop/ShopManager';
import type { game } from '#proto';
import { EBuyState } from '#shell/data/ShopConst';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** Gift packs that the shop sells as long as the activity lasts. */
export class SubActivityLimitLiBaoInfo extends SubActivityBaseInfo<game.ActOfGift> {
  override resetProxy(p: game.ActOfGift): void {
    super.resetProxy(p);
    ShopManager.getInstance().setBuyTimes(this.buyCount);
    eventer.emit(GameEvent.EVENT_ACTIVITY_LIMIT_LI_BAO_BOUGHT);
  }

  /** Purchases so far, by id of the goods. */
  get buyCount(): Readonly<Record<number, number>> {
    return this.p?.buyCount ?? {};
  }

  get goods(): ShopInfo[] {
    return ShopManager.getInstance().getActLiBaoShopInfosByActType(this.mainActivityId);
  }

  override isRed(): boolean {
    return this.goods.some((info) => info.buyState() === EBuyState.free);
  }
}
