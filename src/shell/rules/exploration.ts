import { EItemID } from '../data/ItemConst.ts';
import { AdventureJson, type AdventureRow } from '../tables/AdventureJson.ts';
import type { ItemCount } from '../tables/ItemCount.ts';
import type { ItemRow } from '../tables/ItemJson.ts';
import { SysJson } from '../tables/SysJson.ts';
import { MINUTE } from './durations.ts';

/** Heroes in every team. */
export const Explore_Select_Hero_Max_Num = 3;

/** The row of the table `Sys` with the minutes that a voucher saves, and the voucher's item id. */
const SPEED_UP = 26;

/** The price of finishing an adventure at once: one voucher for each started period of the remaining time. */
export function speedUpPrice(secondsLeft: number): ItemCount {
  const stretch = SysJson.int(SPEED_UP, 0) * MINUTE;
  return [SysJson.int(SPEED_UP, 1) || EItemID.ExploreQuickVoucher, Math.ceil(Math.max(0, secondsLeft) / stretch)];
}

/** The adventure type for a treasure map of this item quality. */
function geExploreTypeByItemQuality(quality: number): number {
  return quality + 2;
}

/** The secret adventure that a treasure map leads to; null when its level has no adventure of that quality. */
export function adventureOfMap({ quality, special }: ItemRow): AdventureRow | null {
  return AdventureJson.getConfigsByTypeAndLv(geExploreTypeByItemQuality(quality), Number(special));
}
