/*
 * Builds one row per lineup, with ids counted from 1 and the ordinary monsters spread over the
 * fields `enemy1` to `enemy5`.
 */
import type { DailyChallengeEnemyRow } from '#shell/tables/DailyChallengeEnemyJson';
import { table } from '../../../tools/assets/table.ts';

/** Boss, mini-boss, and the ordinary monsters from the most common kind to the rarest. */
const LINEUPS: [boss: number, senior: number, kinds: number[]][] = [
  [14, 12, [11, 13, 1, 3, 15]],
  [16, 6, [11, 15, 5, 9, 17]],
  [8, 10, [7, 9, 3, 11, 19]],
  [18, 4, [3, 17, 1, 19, 5]],
  [20, 2, [1, 19, 15, 11, 7]],
  [24, 26, [23, 25, 5, 13, 17]],
  [28, 30, [27, 29, 7, 9, 15]],
  [51, 21, [25, 15, 17, 5, 23]],
  [54, 53, [29, 7, 19, 13, 27]],
];
/**
 * Matched to the monsters by position, with a sum of 1000. In the first lineup, monster 11 gets
 * 350 and monster 15 gets 100.
 */
const WEIGHTS = [350, 250, 180, 120, 100];

export default table<DailyChallengeEnemyRow>(
  'id',
  LINEUPS.map(([boss, senior_id, kinds], i) => ({
    id: i + 1,
    boss,
    senior_id,
    ...Object.fromEntries(kinds.map((enemy, k) => [`enemy${k + 1}`, [enemy, 1, WEIGHTS[k]]])),
  })),
);
