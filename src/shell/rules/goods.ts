import { EBuyState } from '../data/ShopConst.ts';
import type { ShopItemRow } from '../tables/ShopItemJson.ts';

const [CHAPTER, LEVEL] = [1, 2];

/**
 * How the next purchase is paid, after `bought` purchases: the free ones come first, then those for an advertisement.
 */
export function buyState({ free_times = 0, ad_times = 0, limit }: ShopItemRow, bought: number): EBuyState {
  if (bought < free_times) return EBuyState.free;
  if (ad_times > 0 && bought < free_times + ad_times) return EBuyState.ad;
  return limit > 0 && bought >= limit ? EBuyState.soldOut : EBuyState.price;
}

/** The bonus diamonds of a pack; the first purchase has its own bonus. */
export function giftNum({ first_gift = 0, gift = 0 }: ShopItemRow, bought: number): number {
  return bought < 1 && first_gift > 0 ? first_gift : gift;
}

/** Whether the player has cleared the chapter and reached the level that the goods require. */
export function isUnlocked({ unlockArr = [] }: ShopItemRow, clearedStages: number, playerLevel: number): boolean {
  return unlockArr.every(([kind, bound]) => {
    if (typeof bound !== 'number') return true;
    if (kind === CHAPTER) return clearedStages >= bound;
    return kind !== LEVEL || playerLevel >= bound;
  });
}
