import { SeedRandom } from '../data/SeedRandom.ts';
import type { DailyClearStageRow } from '../tables/DailyClearStageJson.ts';

/**
 * The gold of a cleared board by kill: even shares, in an order drawn from the seed of the run, so that game and server
 * come to the same.
 */
export function splitGold({ drop_gold, enemy_num }: DailyClearStageRow, seed: number): number[] {
  const stream = new SeedRandom(seed);
  const rest = drop_gold % enemy_num;
  const share = Math.floor(drop_gold / enemy_num);
  const pool = Array.from({ length: enemy_num }, (_, place) => share + (place < enemy_num - rest ? 0 : 1));
  return Array.from({ length: enemy_num }, () => pool.splice(Math.floor(stream.range(0, pool.length)), 1)[0] ?? 0);
}
