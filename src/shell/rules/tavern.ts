import type { ItemCount } from '../tables/ItemCount.ts';
import { SysJson } from '../tables/SysJson.ts';

export const POOL = 1;
/** Heroes in an offer. */
export const SITES = 3;
export const MOST_MULTIPLE = 3;
/** Recruits after which the player may multiply the price and the shards. */
export const RECRUITS_TO_MULTIPLY = 20;

/** The tavern's row of the table `Sys`. */
const ROW = 1;

export const offerSeconds = (): number => SysJson.int(ROW, 0);

/** Diamonds for replacing an offer early, in proportion to its remaining time. */
export function refreshPrice(secondsLeft: number): number {
  const most = SysJson.int(ROW, 1);
  return Math.min(most, Math.ceil((secondsLeft * most) / offerSeconds()));
}

/** The price of the next recruit at multiplier 1, by the number of heroes already recruited from the offer. */
export function recruitPrice(recruited: number): ItemCount {
  const [item = 0, count = 0] = SysJson.getData(ROW)?.const_arr_arr?.[recruited] ?? [];
  return [item, count];
}

/** The quality that a pity stage (1 to 4) guarantees, and the number of recruits after which it does. */
export const pityQuality = (stage: number): number => SysJson.int(ROW, 2 + stage);
export const pityCount = (stage: number): number => SysJson.int(ROW, 6 + stage);
