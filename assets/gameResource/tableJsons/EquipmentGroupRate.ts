import type { EquipmentGroupRateRow } from '#shell/tables/EquipmentGroupRateJson';
import { table } from '../../../tools/assets/table.ts';
import { EQUIPMENT_LEVELS } from './_equipment.ts';

/** Chance of a set piece in ten-thousandths, for qualities 0 to 4, at the first and last level. Linear in between. */
const FIRST = [0, 0, 5000, 5500, 7000];
const LAST = [0, 0, 9500, 10000, 10000];

export default table<EquipmentGroupRateRow>(
  'id',
  EQUIPMENT_LEVELS.map((id) => ({
    id,
    rate: FIRST.map((first, quality) => Math.round(first + (((LAST[quality] ?? 0) - first) * (id - 10)) / 90)),
  })),
);
