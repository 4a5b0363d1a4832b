import type { RankRewardRow } from '#shell/tables/RankRewardJson';
import { table } from '../../../tools/assets/table.ts';

const steps = (count: number, size: number): number[] => Array.from({ length: count }, (_, i) => (i + 1) * size);

/** Milestones of the leaderboards: power, chapter, tower floor, ranked tier. */
const BOARDS = [
  [...steps(5, 60000), ...steps(13, 100000).map((power) => power + 300000), 1800000, 2000000],
  steps(7, 10),
  steps(10, 100), // includes floors beyond the tower's present top
  [2, 3, 4, 5, 6, 7],
];

export default table<RankRewardRow>(
  'id',
  BOARDS.flatMap((targets, board) => targets.map((target) => ({ rankId: board + 1, target }))).map((row, i) => ({
    id: i + 1,
    ...row,
    reward: [[2, 20]],
  })),
);
