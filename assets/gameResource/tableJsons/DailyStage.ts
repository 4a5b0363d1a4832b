import type { DailyStageRow } from '#shell/tables/DailyStageJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';
import { monstersOf } from './_economy.ts';

const FLOORS = 30;
/** The last stage whose chests hold pine cones. Later ones hold shards, which by then limit hero upgrades. */
const LAST_WITH_CONES = 6;

const DIAMOND = 2;

/** The three chests of a difficulty. Harder ones hold more diamonds, and rarer treasure stones and shards. */
function chests(stage: number, diamonds: number, [gem, gems]: ItemCount, [shard, shards]: ItemCount): ItemCount[][] {
  return [1, 2, 3].map((chest) => [
    [DIAMOND, diamonds * chest],
    [gem, Math.round(gems * chest * (1 + stage / 14))],
    stage <= LAST_WITH_CONES ? [102001, 1000 * chest + 300 * stage] : [shard, shards * chest],
    [1, 50 * chest],
  ]);
}

/** One stage per five chapters, balanced for the typical player of the middle chapter. */
export default table<DailyStageRow>(
  'id',
  Array.from({ length: 14 }, (_, i) => {
    const id = i + 1;
    const monsters = monstersOf(5 * id - 2, FLOORS);
    return {
      id,
      levelNum: FLOORS,
      ...monsters,
      senior_id: 1,
      senior_hp: Math.round(monsters.boss_hp / 4),
      senior_attack: Math.round(monsters.boss_attack / 2),
      box_normal: chests(id, 10, [14, 10], [200008, 5]),
      box_hard: chests(id, 15, [15, 6], [200009, 3]),
      box_nightmare: chests(id, 20, [16, 4], [200012, 1]),
    };
  }),
);
