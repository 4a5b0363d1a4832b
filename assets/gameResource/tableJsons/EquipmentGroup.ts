/*
 * Builds the set bonuses, one block of rows per level from the second on. Ids run through the
 * blocks without gaps, and Equipment.ts computes the same ids for its pieces.
 */
import type { EquipmentGroupRow } from '#shell/tables/EquipmentGroupJson';
import { table } from '../../../tools/assets/table.ts';
import { EQUIPMENT_LEVELS, oddsGrowth, SETS } from './_equipment.ts';

/** Pieces of level 10 use the sets of level 20. */
export default table<EquipmentGroupRow>(
  'id',
  EQUIPMENT_LEVELS.slice(1).flatMap((level, block) =>
    SETS.map(({ type, name, attr, value }, i) => {
      const both = [32 * level, 160 * level];
      const own = Math.round(value * oddsGrowth(level, 20));
      // Keys and values pair up by index, so `own` must stay last, beside `attr`. The second and
      // third bonus are equal.
      return {
        id: SETS.length * block + i + 1,
        name,
        type,
        level,
        atributeKeys1: ['attack', 'hp'],
        attributeValues1: both,
        atributeKeys2: ['attack', 'hp', attr],
        attributeValues2: [...both, own],
        atributeKeys3: ['attack', 'hp', attr],
        attributeValues3: [...both, own],
      };
    }),
  ),
);
