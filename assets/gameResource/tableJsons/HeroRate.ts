/*
 * Lists every hero in one recruit pool with the same rate, so quality changes only the number of
 * shards.
 */
import type { HeroRateRow } from '#shell/tables/HeroRateJson';
import { table } from '../../../tools/assets/table.ts';
import Hero from './Hero.ts';

/** Shards per recruit, by quality. Rarer heroes give fewer. */
const PIECES = [
  [8, 12],
  [5, 8],
  [3, 5],
  [1, 3],
];

export default table<HeroRateRow>(
  'id',
  Hero.rows.map(({ id, quality }) => {
    // A quality without a range would give exactly one shard.
    const [piece_min = 1, piece_max = 1] = PIECES[quality - 1] ?? [];
    return { id, heroId: id, poolId: 1, rate: 100, piece_min, piece_max, quality };
  }),
);
