import type { ItemCount } from './ItemCount.ts';
import { groupBy, Table } from './Table.ts';

/** Anything that can be bought or claimed, in the shop and elsewhere. What a kind does not need is left out. */
export interface ShopItemRow {
  id: number;
  name: string;
  shop_type: number;
  /** 1 yuan, 2 diamonds, 0 free or by a rewarded ad. */
  currency: number;
  price: number;
  /** The one thing that daily goods and diamond packs hold. */
  item_id?: number;
  item_num?: number;
  discount?: number;
  /** Purchases a period, 0 for no limit; the first are free, the next by ad. */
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
  /** A card's delivery each day. */
  daily_gift?: ItemCount[];
  privileges?: number[];
  /** Of three days. */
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
