import type { StageDropRow } from '#shell/tables/StageDropJson';
import { table } from '../../../tools/assets/table.ts';
import { levelAtChapter } from './_economy.ts';
import { lootOf } from './_loot.ts';
import Level from './Level.ts';
import Stage from './Stage.ts';

/** Returns the expected kills before the boss, assuming that a tenth of the monsters escape. */
function monstersIn(chapter: number, floors: number): number {
  let count = 0;
  for (const { levels, enemyBorn } of Level.rows.filter((row) => row.stage === chapter)) {
    const [first = 1, last = first] = levels;
    const lastWithMonsters = Math.min(last, floors - 1);
    count += (lastWithMonsters - first + 1) * enemyBorn.reduce((sum, chance) => sum + chance / 1000, 0);
  }
  return count * 0.9;
}

export default table<StageDropRow>(
  'id',
  Stage.rows.map(({ id, levelNum }) => {
    // Gold and star stones grow quadratically, because heroes need ever more recruits and stars.
    const run = {
      exp: 100 + 10 * id,
      songguo: 273 + 35 * id,
      lankuang: 100 + 8 * id,
      gold: Math.round(100 + 2 * id + id ** 2 / 25),
      shengxing: id < 10 ? 0 : id ** 2 / 600,
    };
    return {
      id,
      total_songguo: run.songguo,
      total_lankuang: run.lankuang,
      total_gold: run.gold,
      total_shengxing: run.shengxing,
      ...lootOf(run, monstersIn(id, levelNum), Math.floor(levelAtChapter(id))),
    };
  }),
);
