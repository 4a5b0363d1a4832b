import type { DailyChallengeLevelRow } from '#shell/tables/DailyChallengeLevelJson';
import { table } from '../../../tools/assets/table.ts';

/** Spawn chances for the floors up to the mini-boss, and higher ones for the floors after it. */
export default table<DailyChallengeLevelRow>(
  'id',
  Array.from({ length: 14 }, (_, i) => i + 1).flatMap((stage): DailyChallengeLevelRow[] => [
    { id: 2 * stage - 1, stage, levels: [1, 15], enemyBorn: [1000, 700, 400, 200], stone: [250] },
    { id: 2 * stage, stage, levels: [16, 30], enemyBorn: [1000, 800, 600, 400, 200], stone: [300, 150] },
  ]),
);
