import type { ChallengeStageRow } from '#shell/tables/ChallengeStageJson';
import { table } from '../../../tools/assets/table.ts';
import { monstersOf } from './_economy.ts';
import { pack } from './_worth.ts';
import Stage from './Stage.ts';

/** Trials with a fixed number of bullets, one every six chapters. The game does not read this table. */
export default table<ChallengeStageRow>(
  'id',
  Array.from({ length: 11 }, (_, i) => {
    const id = i + 1;
    const chapter = 6 * id;
    const { hp_end, boss_hp } = monstersOf(chapter, 10);
    return {
      id,
      levelNum: 10,
      bulletNum: 20,
      boss: Stage.rows[chapter - 1]?.boss ?? 12,
      boss_hp,
      enemy_hp: hp_end,
      atk_ad: 10,
      upgrade_ad: 10,
      condition_attack: 0,
      condition_stage: chapter,
      reward1: pack(20 * id, 2),
      reward2: pack(20 * id, 102001),
      reward3: pack(20 * id, 102002),
    };
  }),
);
