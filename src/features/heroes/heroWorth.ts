/*
 * Turns heroes into numbers and ranks them by those numbers: the first measure decides, and later
 * ones only break its ties.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';

type Measure = (info: HeroInfo) => number;

export const canUpgrade: Measure = (info) => Number(info.isCanUpgrade());
export const quality: Measure = (info) => info.quality;
export const star: Measure = (info) => info.star;
export const level: Measure = (info) => info.lv;
export const score: Measure = (info) => info.score;
export const shards: Measure = (info) => info.partNum;

/** Stable sort by the given measures in turn, descending. */
export function byWorth(infos: readonly HeroInfo[], ...measures: Measure[]): HeroInfo[] {
  const worth = infos.map((info) => ({ info, values: measures.map((measure) => measure(info)) }));
  worth.sort((a, b) => {
    const at = a.values.findIndex((value, i) => value !== b.values[i]);
    // When all values match, `at` is -1, both reads give undefined and the result is 0, so the
    // heroes keep their input order.
    return (b.values[at] ?? 0) - (a.values[at] ?? 0);
  });
  return worth.map(({ info }) => info);
}
