import type { DailyStageRow } from '#shell/tables/DailyStageJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';
import { monstersOf } from './_economy.ts';

const FLOORS = 30;

/** Chests of a difficulty: treasure stones first, rarer ones on the harder ways. */
function chests(stage: number, gem: number, gems: number): ItemCount[][] {
  return [1, 2, 3].map((chest) => [
    [gem, Math.round(gems * chest * (1 + stage / 14))],
    [102001, 1000 * chest + 300 * stage],
    [1, 50 * chest],
  ]);
}

/** One for every five chapters. */
export default table<DailyStageRow>(
  'id',
  Array.from({ length: 14 }, (_, i) => {
    const id = i + 1;
    const monsters = monstersOf(5 * id, FLOORS);
    return {
      id,
      levelNum: FLOORS,
      ...monsters,
      senior_id: 1,
      senior_hp: Math.round(monsters.boss_hp / 4),
      senior_attack: Math.round(monsters.boss_attack / 2),
      box_normal: chests(id, 14, 10),
      box_hard: chests(id, 15, 6),
      box_nightmare: chests(id, 16, 4),
    };
  }),
);
