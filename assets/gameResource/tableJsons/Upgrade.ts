/*
 * Turns a short list of upgrades into rows with a starting price and value and a fixed increase of
 * each.
 */
import type { UpgradeRow } from '#shell/tables/UpgradeJson';
import { table } from '../../../tools/assets/table.ts';

/** Gold upgrades: five for the hero and one per row of `Skill`. The game does not read this table. */
const UPGRADES: [name: string, instructions: string, type: string, price: number, value: number, more: number][] = [
  ['力气', '攻击力提高', 'attack', 100, 10, 5],
  ['身板', '生命值提高', 'hp', 100, 100, 50],
  ['眼力', '暴击率提高', 'crit', 200, 10, 5],
  ['脚力', '闪避率提高', 'miss', 200, 10, 5],
  ['胃口', '治疗效果提高', 'recoverHp', 200, 20, 10],
  ['冰封精研', '冰封的伤害提高', 'skill', 300, 100, 50],
  ['火雨精研', '火雨的伤害提高', 'skill', 300, 100, 50],
  ['惊雷精研', '惊雷的伤害提高', 'skill', 300, 100, 50],
  ['旋风精研', '旋风的伤害提高', 'skill', 300, 100, 50],
];

/**
 * `info` holds the skill's id as text: index 5 gives "1", whose `upgredeId` in `Skill` is 6, this
 * row's id. The five hero upgrades must stay in front for this to hold.
 */
export default table<UpgradeRow>(
  'id',
  UPGRADES.map(([name, instructions, type, price, value, more], i) => ({
    id: i + 1,
    name,
    instructions,
    type,
    info: type === 'skill' ? `${i - 4}` : '',
    initLevel: 0,
    maxLevel: 50,
    gold_init: price,
    gold_add: price / 2,
    value_init: value,
    value_add: more,
  })),
);
