import { EShopType } from '../data/ShopConst.ts';
import { SysJson } from '../tables/SysJson.ts';

/**
 * Rows of the table `Sys` that list for each round [number of goods, first id, day on which it ends or 0 for never].
 */
const ROWS: { readonly [Type in EShopType]?: number } = { [EShopType.daily_li_bao]: 16, [EShopType.weekly_li_bao]: 17 };

/** The starter gifts' row of the table `Sys`. */
const STARTER_GIFTS = 12;

/** The length in days of each round of starter gifts. */
export const starterGiftDays = (): number[] => SysJson.getData(STARTER_GIFTS)?.content_arr_int?.slice(1) ?? [];
/** The goods of a round of starter gifts; rounds count from 1. */
export const starterGiftIds = (round: number): number[] =>
  SysJson.getData(STARTER_GIFTS)?.const_arr_arr?.[round - 1] ?? [];

const rounds = (type: EShopType): number[][] => SysJson.getData(ROWS[type] ?? 0)?.const_arr_arr ?? [];

/** The goods of a round; rounds count from 1. Empty for an unknown round. */
export function roundGoods(type: EShopType, round = 0): number[] {
  const [count = 0, firstId = 0] = rounds(type)[round - 1] ?? [];
  return Array.from({ length: count }, (_, i) => firstId + i);
}

/** The round and goods on sale for an account that is `days` days old. */
export function periodGoods(type: EShopType, days: number): { round: number; ids: number[] } {
  const all = rounds(type);
  const at = all.findIndex(([, , lasts = 0]) => lasts === 0 || days < lasts);
  const round = at < 0 ? all.length : at + 1;
  return { round, ids: roundGoods(type, round) };
}
