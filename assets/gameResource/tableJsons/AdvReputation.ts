/*
 * Builds the ten reputation levels of exploration from a compact list, one row per level.
 */
import type { AdvReputationRow } from '#shell/tables/AdvReputationJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * Kept in ascending order, since the position gives the level.
 */
const LEVELS: [needExp: number, needLv: number, teams: number, difficulties: number, supply: number][] = [
  [0, 0, 1, 1, 30],
  [40, 17, 2, 1, 30],
  [480, 27, 2, 2, 30],
  [1600, 37, 2, 3, 30],
  [3600, 47, 3, 3, 35],
  [6500, 57, 3, 3, 40],
  [10000, 67, 4, 3, 50],
  [15600, 77, 4, 3, 60],
  [26200, 87, 5, 3, 70],
  [34200, 97, 5, 3, 80],
];

/**
 * The fourth entry gives id 4, `advLv` 40, two teams, types 1 to 3 and 30 of item 14.
 */
export default table<AdvReputationRow>(
  'id',
  LEVELS.map(([needExp, needLv, advNum, difficulties, supply], i) => ({
    id: i + 1,
    needExp,
    needLv,
    advLv: 10 * (i + 1),
    advNum,
    type: [1, 2, 3].slice(0, difficulties),
    supplyItem: [14, supply],
  })),
);
