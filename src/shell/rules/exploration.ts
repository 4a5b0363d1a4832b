import { EItemID } from '../data/ItemConst.ts';
import { AdventureJson, type AdventureRow } from '../tables/AdventureJson.ts';
import type { ItemCount } from '../tables/ItemCount.ts';
import type { ItemRow } from '../tables/ItemJson.ts';
import { SysJson } from '../tables/SysJson.ts';
import { MINUTE } from './durations.ts';

/** Heroes in every team. */
export const Explore_Select_Hero_Max_Num = 3;

/** Row of constants: minutes that a voucher saves, and which item it is. */
const SPEED_UP = 26;

/** What ends an adventure at once: a voucher for every stretch of time that has begun. */
export function speedUpPrice(secondsLeft: number): ItemCount {
  const stretch = SysJson.int(SPEED_UP, 0) * MINUTE;
  return [SysJson.int(SPEED_UP, 1) || EItemID.ExploreQuickVoucher, Math.ceil(Math.max(0, secondsLeft) / stretch)];
}

/** The secret adventure that a treasure map leads to; easy places have no maps of the better kinds. */
export function adventureOfMap({ quality, special }: ItemRow): AdventureRow | null {
  return AdventureJson.getConfigsByTypeAndLv(quality + 2, Number(special));
}
