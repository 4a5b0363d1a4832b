import type { EquipmentAttr } from '#shell/tables/EquipmentAttrScoreJson';
import type { AttrBands, EquipmentRandomAttrRow } from '#shell/tables/EquipmentRandomAttrJson';
import { table } from '../../../tools/assets/table.ts';
import { EQUIPMENT_LEVELS, oddsGrowth } from './_equipment.ts';
import EquipmentAttrScore from './EquipmentAttrScore.ts';

/** Ranges of the attack roll on a piece of level 10. The upper bound is exclusive. */
const ATTACK_BANDS = [
  [11, 13],
  [14, 17],
  [22, 25],
  [32, 37],
] as const;

/** Score per point of each attribute. Ranges are scaled by it, so that every attribute scores as much as attack. */
const { id: _, attack2, hp2, ...scores } = EquipmentAttrScore.rows[0] as (typeof EquipmentAttrScore.rows)[number];

export default table<EquipmentRandomAttrRow>(
  'id',
  EQUIPMENT_LEVELS.map((level, i) => {
    const bands = Object.entries(scores).map(([attr, score]) => {
      const growth = attr === 'attack' || attr === 'hp' ? level / 10 : oddsGrowth(level, 10);
      const times = (growth * scores.attack) / score;
      return [attr, ATTACK_BANDS.map(([low, high]) => [Math.round(low * times), Math.round(high * times)])];
    });
    return { id: i + 1, level, ...(Object.fromEntries(bands) as Record<EquipmentAttr, AttrBands>) };
  }),
);
