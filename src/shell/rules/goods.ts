import { EBuyState } from '../data/ShopConst.ts';
import type { ShopItemRow } from '../tables/ShopItemJson.ts';

const [CHAPTER, LEVEL] = [1, 2];

/** What the purchase after so many costs: free ones come first, then those for an advertisement. */
export function buyState({ free_times = 0, ad_times = 0, limit }: ShopItemRow, bought: number): EBuyState {
  if (bought < free_times) return EBuyState.free;
  if (ad_times > 0 && bought < free_times + ad_times) return EBuyState.ad;
  return limit > 0 && bought >= limit ? EBuyState.soldOut : EBuyState.price;
}

/** Diamonds on top of a pack: more with the first one. */
export function giftNum({ first_gift = 0, gift = 0 }: ShopItemRow, bought: number): number {
  return bought < 1 && first_gift > 0 ? first_gift : gift;
}

/** Chapters must be cleared, so the newest one lies beyond; levels must be reached. */
export function isUnlocked({ unlockArr = [] }: ShopItemRow, newestStage: number, playerLevel: number): boolean {
  return unlockArr.every(([kind, bound]) => {
    if (typeof bound !== 'number') return true;
    if (kind === CHAPTER) return newestStage > bound;
    return kind !== LEVEL || playerLevel >= bound;
  });
}
