import type { EquipmentAttr } from '#shell/tables/EquipmentAttrScoreJson';
import type { AttrBands, EquipmentRandomAttrRow } from '#shell/tables/EquipmentRandomAttrJson';
import { table } from '../../../tools/assets/table.ts';
import { EQUIPMENT_LEVELS, oddsGrowth } from './_equipment.ts';
import EquipmentAttrScore from './EquipmentAttrScore.ts';

/** Attack on a piece of level 10, [low, high): rolls are below the second number. */
const ATTACK_BANDS = [
  [11, 13],
  [14, 17],
  [22, 25],
  [32, 37],
] as const;

/** Every attribute is worth as much as attack: what scores less by the point comes in more points. */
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
