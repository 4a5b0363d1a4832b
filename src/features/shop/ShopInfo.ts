import { LevelManager } from '#battle/levels/LevelManager';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { type EBuyState, EShopType } from '#shell/data/ShopConst';
import { SystemManager } from '#shell/data/SystemManager';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { buyState, giftNum, isUnlocked } from '#shell/rules/goods';
import type { ShopItemRow } from '#shell/tables/ShopItemJson';
import { Language } from '#shell/text/Language';
import { ShopUtil } from './ShopUtil.ts';

/** Purchases left for goods without a limit. */
const UNLIMITED = 9999999;

/** One row of the shop table with the player's purchase state. */
export class ShopInfo {
  /** Purchases in the current period. */
  buyTimes = 0;
  /** End of a monthly card in server seconds; 0 for none. */
  endTime = 0;
  /** The player has seen this chapter gift. */
  isRead = false;

  constructor(readonly c: ShopItemRow) {}

  setBuyTimes(count: number): void {
    this.buyTimes = count;
  }

  setEndTime(seconds: number): void {
    this.endTime = seconds;
  }

  setIsRead(): void {
    this.isRead = true;
  }

  get type(): EShopType {
    return this.c.shop_type;
  }

  get namestr(): string {
    return Language.getStrByStr(this.c.name);
  }

  get priceStr(): string {
    return this.type === EShopType.cost_diamond ? '' : ShopUtil.getPriceStr(this.c.price);
  }

  get rewards(): RewardEntry[] {
    return (this.c.buy_items ?? []).map(([id, num]) => ({ id, num }));
  }

  buyState(): EBuyState {
    return buyState(this.c, this.buyTimes);
  }

  getCanBuyTimes(): number {
    return this.c.limit > 0 ? this.c.limit - this.buyTimes : UNLIMITED;
  }

  /** Whether a free purchase is left. */
  get isRed(): boolean {
    return this.buyTimes < (this.c.free_times ?? 0);
  }

  get giftNum(): number {
    return giftNum(this.c, this.buyTimes);
  }

  get isFirstDouble(): boolean {
    return this.buyTimes < 1 && (this.c.first_gift ?? 0) > 0;
  }

  /** Whether this monthly card is running. */
  get isActive(): boolean {
    return this.endTime > 0 && !ServeTimeUtils.Instance.isOver(this.endTime);
  }

  isUnlock(): boolean {
    const { level_normal } = LevelManager.getInstance();
    return isUnlocked(this.c, level_normal.cleared, SystemManager.getInstance().playerLevel);
  }
}
