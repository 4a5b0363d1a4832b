/*
 * Derives the drops of the 14 daily stages from the chapter drops: the totals of every fifth
 * chapter are tripled, then `lootOf` splits them for a run of 70 monsters.
 */
import type { DailyStageDropRow } from '#shell/tables/DailyStageDropJson';
import { table } from '../../../tools/assets/table.ts';
import { levelAtChapter } from './_economy.ts';
import { lootOf } from './_loot.ts';
import StageDrop from './Stage_Drop.ts';

/** A run costs twice the stamina of a chapter and yields three times as much, as the rules panel states. */
const YIELD_FACTOR = 3;
const MONSTERS = 70;

export default table<DailyStageDropRow>(
  'id',
  Array.from({ length: 14 }, (_, i) => {
    const id = i + 1;
    // Stage 1 uses chapter 5 at index 4, and stage 14 uses chapter 70. The cast requires that many
    // rows in Stage_Drop.ts.
    const chapter = StageDrop.rows[5 * id - 1] as (typeof StageDrop.rows)[number];
    const run = {
      exp: YIELD_FACTOR * chapter.total_exp,
      songguo: YIELD_FACTOR * chapter.total_songguo,
      lankuang: YIELD_FACTOR * chapter.total_lankuang,
      gold: YIELD_FACTOR * chapter.total_gold,
      shengxing: YIELD_FACTOR * chapter.total_shengxing,
    };
    const loot = lootOf(run, MONSTERS, Math.floor(levelAtChapter(5 * id)));
    // The chances of elite monsters stay empty wherever the boss has none for the same kind.
    return {
      id,
      ...loot,
      senior_shengxing: Math.round(loot.boss_shengxing / 2),
      elitePtXunbao: [40, 40, 20],
      eliteJyxunbao: loot.bossJyXunbao.length > 0 ? [75, 25] : [],
      eliteDsXunbao: loot.bossDsXunbao.length > 0 ? [90, 10] : [],
    };
  }),
);
