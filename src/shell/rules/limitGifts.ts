import { EShopLimitGiftType, EShopType } from '../data/ShopConst.ts';
import { HeroJson } from '../tables/HeroJson.ts';
import type { ItemCount } from '../tables/ItemCount.ts';
import type { ShopItemRow } from '../tables/ShopItemJson.ts';

const { OrangeHero, RedHero, GrowUp, GrowUp2, UnlockAltar, GlowupAltar2, GlowupAltar3 } = EShopLimitGiftType;

/** Goods whose gift type does not follow from their shop type. */
const BY_ROW: Record<number, EShopLimitGiftType> = {
  19: GrowUp,
  100: GrowUp,
  104: UnlockAltar,
  105: GlowupAltar2,
  106: GlowupAltar3,
};
/** The shop types of hero gifts. The last also contains a level gift, which `BY_ROW` covers. */
const OF_HEROES = [EShopType.limit_li_bao1, EShopType.limit_Hero1, EShopType.limit_Hero2, EShopType.limit_li_bao2];
const OF_LEVELS = [EShopType.limit_GrowUp1, EShopType.limit_GrowUp2];

const ORANGE = 3;
const SHARDS = 103000;

/** The milestone for which a limited gift is offered. */
export function limitGiftType({ id, shop_type }: ShopItemRow, heroId: number): EShopLimitGiftType | undefined {
  if (BY_ROW[id]) return BY_ROW[id];
  if (OF_HEROES.includes(shop_type)) return HeroJson.getData(heroId)?.quality === ORANGE ? OrangeHero : RedHero;
  return OF_LEVELS.includes(shop_type) ? GrowUp2 : undefined;
}

/** The contents of a limited gift; a hero gift starts with that hero's shards. */
export function limitGiftRewards(row: ShopItemRow, heroId: number): ItemCount[] {
  const type = limitGiftType(row, heroId);
  const { item_id = 0, item_num = 0, buy_items = [] } = row;
  if (type === OrangeHero || type === RedHero) return [[SHARDS + heroId, item_num], ...buy_items];
  return type === GrowUp ? [[item_id, item_num], ...buy_items] : buy_items;
}
