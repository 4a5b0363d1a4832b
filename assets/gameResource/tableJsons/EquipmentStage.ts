import type { EquipmentStageRow } from '#shell/tables/EquipmentStageJson';
import { table } from '../../../tools/assets/table.ts';
import { EQUIPMENT_LEVELS } from './_equipment.ts';

/** Weights of qualities 0 to 4 by difficulty. The game does not read this table. */
const RATES = [
  [700, 300, 0, 0, 0],
  [400, 400, 200, 0, 0],
  [200, 350, 350, 100, 0],
  [0, 300, 400, 250, 50],
];

export default table<EquipmentStageRow>(
  'id',
  RATES.flatMap((rate, i) =>
    EQUIPMENT_LEVELS.map((lvl) => ({ difficulty: i + 1, lvl, time: 600 * (i + 1), rate, Weight: 100 })),
  ).map((row, i) => ({ id: i + 1, ...row })),
);
