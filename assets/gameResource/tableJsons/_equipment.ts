import type { EquipmentAttr } from '#shell/tables/EquipmentAttrScoreJson';
import type { EquipmentSlot } from '#shell/tables/EquipmentJson';

export const EQUIPMENT_LEVELS = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100];

/** Equipment slots, in the order of their ids within a set. */
export const SLOTS: { type: EquipmentSlot; name: string; mainAttr: 'attack' | 'hp' }[] = [
  { type: 'weapon', name: '武器', mainAttr: 'attack' },
  { type: 'gloves', name: '手套', mainAttr: 'attack' },
  { type: 'shoes', name: '鞋子', mainAttr: 'attack' },
  { type: 'cloth', name: '衣服', mainAttr: 'hp' },
  { type: 'helmet', name: '头盔', mainAttr: 'hp' },
  { type: 'troser', name: '裤子', mainAttr: 'hp' },
];

/** Main attribute of a piece of level 10 by quality; it grows with the level. */
export const MAIN_VALUE = {
  attack: [150, 220, 330, 480, 680],
  hp: [750, 1120, 1650, 2400, 3400],
};

/** Equipment sets: the attribute that each one grants, and its value at level 20. */
export const SETS: { type: string; name: string; attr: EquipmentAttr; value: number }[] = [
  { type: 'ice', name: '冰伤套装', attr: 'iceDmgAdd', value: 400 },
  { type: 'lightning', name: '雷伤套装', attr: 'lightningDmgAdd', value: 400 },
  { type: 'wind', name: '风伤套装', attr: 'windDmgAdd', value: 400 },
  { type: 'fire', name: '火伤套装', attr: 'fireDmgAdd', value: 400 },
  { type: 'crit', name: '暴击套装', attr: 'crit', value: 400 },
  { type: 'meleeMiss', name: '近战闪避套装', attr: 'meleeMissOdds', value: 200 },
  { type: 'rangedMiss', name: '远程闪避套装', attr: 'rangedMissOdds', value: 200 },
  { type: 'leech', name: '吸血套装', attr: 'leechOdds', value: 400 },
  { type: 'recoveHp', name: '恢复套装', attr: 'recoverHp', value: 800 },
  { type: 'meleeBlocking', name: '近战格挡套装', attr: 'meleeBlockingOdds', value: 200 },
  { type: 'rangedBlocking', name: '远程格挡套装', attr: 'rangedBlockingOdds', value: 200 },
];

/**
 * Growth factor of chance attributes from level `from` to `level`: fourfold from 10 to 100, where attack grows tenfold.
 */
export const oddsGrowth = (level: number, from: number): number => (level + 20) / (from + 20);
