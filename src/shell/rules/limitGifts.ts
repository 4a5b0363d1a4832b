import { EShopLimitGiftType, EShopType } from '../data/ShopConst.ts';
import { HeroJson } from '../tables/HeroJson.ts';
import type { ItemCount } from '../tables/ItemCount.ts';
import type { ShopItemRow } from '../tables/ShopItemJson.ts';

const { OrangeHero, RedHero, GrowUp, GrowUp2, UnlockAltar, GlowupAltar2, GlowupAltar3 } = EShopLimitGiftType;

/** Rows that are not what their kind says. */
const BY_ROW: Record<number, EShopLimitGiftType> = {
  19: GrowUp,
  100: GrowUp,
  104: UnlockAltar,
  105: GlowupAltar2,
  106: GlowupAltar3,
};
/** Kinds of gifts for a hero; the last one also holds a gift for a level. */
const OF_HEROES = [EShopType.limit_li_bao1, EShopType.limit_Hero1, EShopType.limit_Hero2, EShopType.limit_li_bao2];
const OF_LEVELS = [EShopType.limit_GrowUp1, EShopType.limit_GrowUp2];

const ORANGE = 3;
const SHARDS = 103000;

/** The occasion that a limited gift is for. */
export function limitGiftType({ id, shop_type }: ShopItemRow, heroId: number): EShopLimitGiftType | undefined {
  if (BY_ROW[id]) return BY_ROW[id];
  if (OF_HEROES.includes(shop_type)) return HeroJson.getData(heroId)?.quality === ORANGE ? OrangeHero : RedHero;
  return OF_LEVELS.includes(shop_type) ? GrowUp2 : undefined;
}

/** Gifts for a hero begin with his shards. */
export function limitGiftRewards(row: ShopItemRow, heroId: number): ItemCount[] {
  const type = limitGiftType(row, heroId);
  const { item_id = 0, item_num = 0, buy_items = [] } = row;
  if (type === OrangeHero || type === RedHero) return [[SHARDS + heroId, item_num], ...buy_items];
  return type === GrowUp ? [[item_id, item_num], ...buy_items] : buy_items;
}
