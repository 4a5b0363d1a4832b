/*
 * Generates the equipment table from nested loops over level, quality, set and slot. The loop
 * order fixes the ids, and a computed group id links each set piece to its row in
 * EquipmentGroup.ts.
 */
import type { EquipmentRow } from '#shell/tables/EquipmentJson';
import { table } from '../../../tools/assets/table.ts';
import { EQUIPMENT_LEVELS, MAIN_VALUE, SETS, SLOTS } from './_equipment.ts';

/** Name prefixes of pieces that belong to no set, by level. */
const MATERIALS = ['史莱姆', '仙人掌', '蛙皮', '龟壳', '蜂蜡', '蟹甲', '幽灵', '冰霜', '雷云', '赤灵'];

/** Ordered by level, quality and set (no set first), with six pieces each. */
const rows: EquipmentRow[] = [];
EQUIPMENT_LEVELS.forEach((level, tier) => {
  for (let quality = 0; quality <= 4; quality++) {
    // The leading null takes `kind` 0, so sets count from 1, like the ids in EquipmentGroup.ts.
    // Tiers 0 and 1 both land in the first block of sets.
    [null, ...SETS].forEach((set, kind) => {
      for (const { type, name, mainAttr } of SLOTS) {
        // Base values are for level 10 and grow in proportion, so level 20 doubles them. A result
        // of 200 rolls between 190 and 210, with a second value of 50.
        const main = ((MAIN_VALUE[mainAttr][quality] ?? 0) * level) / 10;
        rows.push({
          id: 300001 + rows.length,
          name: `${set?.name ?? MATERIALS[tier]}${name}`,
          level,
          quality,
          type,
          groupId: set ? SETS.length * Math.max(0, tier - 1) + kind : 0,
          mainAttr,
          mainValue: [Math.round(main * 0.95), Math.round(main * 1.05)],
          secondAttr: mainAttr,
          secondLv: level,
          secondValue: Math.round(main / 4),
          randomCount: quality,
          randomAttrWeight: [55, 25, 15, 5],
          price: null,
        });
      }
    });
  }
});

export default table<EquipmentRow>('id', rows);
