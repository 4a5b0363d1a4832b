import { SysJson } from '../tables/SysJson.ts';

/** How often per day an advertisement may double the loot of a run. */
export const DOUBLINGS_A_DAY = 3;

/** The columns of the stamina row of the table `Sys`. */
const COLUMNS = { max: 0, runCost: 1, secondsAPoint: 2, buysADay: 3, adsADay: 4, price: 5, forDiamonds: 6, forAd: 7 };

/** `price` is in diamonds; `forDiamonds` and `forAd` are the stamina gained by a purchase and by an advertisement. */
export const staminaRule = (name: keyof typeof COLUMNS): number => SysJson.int(3, COLUMNS[name]);
