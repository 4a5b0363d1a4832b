import type { ItemCount } from './ItemCount.ts';
import { groupBy, Table } from './Table.ts';

/** Anything that can be bought or claimed, in the shop or elsewhere. Columns that a kind does not need are omitted. */
export interface ShopItemRow {
  id: number;
  name: string;
  shop_type: number;
  /** 1 yuan, 2 diamonds, 0 free or by a rewarded ad. */
  currency: number;
  price: number;
  /** The single item of daily goods and diamond packs. */
  item_id?: number;
  item_num?: number;
  discount?: number;
  /** Purchases per period, 0 for no limit; the first ones are free, the next ones cost an ad. */
  limit: number;
  free_times?: number;
  ad_times?: number;
  /** Extra diamonds with the first purchase, and with later ones. */
  first_gift?: number;
  gift?: number;
  next?: number;
  special?: number;
  /** Seconds that a limited gift stays on offer. */
  expire?: number;
  buy_items?: ItemCount[];
  /** A card's daily reward. */
  daily_gift?: ItemCount[];
  privileges?: number[];
  /** Rewards of the three days. */
  giftPack?: ItemCount[][];
  /** [1, chapter, 0] or [2, player level]. */
  unlockArr?: (number | string)[][];
  jump?: number[];
}

class ShopItemTable extends Table<ShopItemRow> {
  private readonly byType = this.lookup((rows) => groupBy(rows, (row) => row.shop_type));
  private readonly bySpecial = this.lookup((rows) =>
    groupBy(rows, (row) => (row.special ? `${row.shop_type}_${row.special}` : undefined)),
  );

  getDatasByType(shopType: number): ShopItemRow[] {
    return this.byType().get(shopType) ?? [];
  }

  getConfigByShopTypeAndSpecial(shopType: number, special: number): ShopItemRow[] | undefined {
    return this.bySpecial().get(`${shopType}_${special}`);
  }
}

export const ShopItemJson = new ShopItemTable('ShopItem');
