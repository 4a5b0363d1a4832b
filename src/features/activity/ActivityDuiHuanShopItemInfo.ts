/*
 * Combines a fixed shop row with the live state of its shop to tell whether an exchange is
 * possible. Nothing is cached, so each read reflects the shop's current log and the items held.
 */
import { ItemManager } from '#shell/data/ItemManager';
import type { RewardEntry } from '#shell/data/RewardEntry';
import type { ActivityShopRow } from '#shell/tables/ActivityShopJson';
import type { SubActivityDuiHuanShopInfo } from './SubActivityDuiHuanShopInfo.ts';

/** One of the goods of an activity's exchange shop. */
export class ActivityDuiHuanShopItemInfo {
  constructor(
    private readonly c: ActivityShopRow,
    private readonly shop: SubActivityDuiHuanShopInfo,
  ) {}

  get confId(): number {
    return this.c.id;
  }

  get limitBuyNum(): number {
    return this.c.limitTimes;
  }

  /**
   * Goods without a log entry count as never exchanged. With a limit of 3, a count of 2 leaves one
   * exchange and 3 means sold out.
   */
  get buyCount(): number {
    return this.shop.exLog[this.c.id] ?? 0;
  }

  get isSoldOut(): boolean {
    return this.buyCount >= this.limitBuyNum;
  }

  /** What one exchange gives. */
  get shopGoods(): RewardEntry {
    const [id, num] = this.c.goods;
    return { id, num };
  }

  /** What one exchange costs. */
  get needItem(): Required<Pick<RewardEntry, 'id' | 'num'>> {
    return { id: this.shop.costItemId, num: this.c.needItem[0] };
  }

  /**
   * Covers the cost of a single exchange only.
   */
  get isCanDuiHuan(): boolean {
    const { id, num } = this.needItem;
    return !this.isSoldOut && ItemManager.getInstance().hasEnough(id, num);
  }
}
