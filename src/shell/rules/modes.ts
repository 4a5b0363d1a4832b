import { SysJson } from '../tables/SysJson.ts';

/** Diamonds for a revive. */
export const revivePrice = (): number => SysJson.int(5, 1);

export const dailyChallengeRules = {
  triesADay: (): number => SysJson.int(6, 0),
  staminaCost: (): number => SysJson.int(6, 2),
  /** The floors that unlock the chests. */
  chestFloors: (): number[] => SysJson.getData(6)?.const_arr_arr?.[0] ?? [],
};

export const dailyClearRules = {
  staminaCost: (): number => SysJson.int(9, 0),
  triesADay: (): number => SysJson.int(9, 1),
  /** Pairs of [most volleys, stars], in descending order of stars. */
  targets: (): number[][] => SysJson.getData(9)?.const_arr_arr ?? [],
};

export const towerRules = {
  /** Vouchers regenerate up to this count. */
  mostVouchers: (): number => SysJson.int(14, 0),
  secondsAVoucher: (): number => SysJson.int(14, 1),
};

/** Values of `msg` in the tower's result request. */
export const [WON, FELL] = [1, 4];
