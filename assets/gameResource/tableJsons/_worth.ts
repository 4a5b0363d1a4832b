import type { ItemCount } from '#shell/tables/ItemCount';
import { round } from './_economy.ts';

/** The value of each item in diamonds; ten diamonds are one yuan. Prices and packs are derived from these. */
const WORTH: Record<number, number> = {
  1: 0.2,
  2: 1,
  3: 0.04,
  4: 10,
  6: 1,
  7: 0.1,
  8: 4,
  9: 25,
  12: 10,
  13: 20,
  14: 1,
  15: 3,
  16: 8,
  17: 3,
  10001: 20,
  10002: 0.05,
  10005: 20,
  102001: 0.04,
  102002: 6,
  200005: 40,
  200006: 6,
  200007: 12,
  200013: 300,
  200039: 6000,
};

export function worthOf(item: number): number {
  const worth = WORTH[item];
  if (!worth) throw new Error(`Item ${item} has no worth in diamonds: add it to WORTH`);
  return worth;
}

/** Returns counts of `items` with a total value of `diamonds`, split equally between them. */
export function pack(diamonds: number, ...items: number[]): ItemCount[] {
  return items.map((item) => [item, round(diamonds / items.length / worthOf(item))]);
}
