import { SeedRandom } from '../data/SeedRandom.ts';
import type { DailyClearStageRow } from '../tables/DailyClearStageJson.ts';

/**
 * Splits a daily clear's gold evenly among its kills. The order is drawn from the run's seed, so client and server
 * compute the same amounts.
 */
export function splitGold({ drop_gold, enemy_num }: DailyClearStageRow, seed: number): number[] {
  const stream = new SeedRandom(seed);
  const rest = drop_gold % enemy_num;
  const share = Math.floor(drop_gold / enemy_num);
  const pool = Array.from({ length: enemy_num }, (_, index) => share + (index < enemy_num - rest ? 0 : 1));
  return Array.from({ length: enemy_num }, () => pool.splice(Math.floor(stream.range(0, pool.length)), 1)[0] ?? 0);
}
