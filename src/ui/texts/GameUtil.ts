import type { EAttribute } from '#shell/data/GameConsts';
import { attributeById } from '#shell/rules/equipmentAttributes';
import { PlayerAvatarJson } from '#shell/tables/PlayerAvatarJson';
import { Language } from '#shell/text/Language';
import { getNumStr } from '#shell/text/numbers';

interface AttributeTexts {
  /** Omitted for attributes that only appear in an equipment line. */
  name?: string;
  /** Format of its value; rates are stored in hundredths of a percent. */
  value?: 'number' | 'rate';
  /** Template of its line on a piece of equipment. */
  line?: string;
}

const ATTRIBUTES: Partial<Record<string, AttributeTexts>> = {
  attack: { name: '攻击力', value: 'number', line: '攻击力+{num}' },
  hp: { name: '生命值', value: 'number', line: '生命值+{num}' },
  crit: { name: '暴击率', value: 'rate', line: '暴击率+{num}%' },
  critDamageAdd: { name: '暴伤加成', value: 'rate', line: '暴伤加成+{num}%' },
  meleeMissOdds: { name: '近战闪避率', value: 'rate', line: '近战闪避率+{num}%' },
  rangedMissOdds: { name: '远程闪避率', value: 'rate', line: '远程闪避率+{num}%' },
  meleeBlockingOdds: { name: '近战格挡率', value: 'rate', line: '近战格挡率+{num}%' },
  meleeBlockingValue: { name: '近战格挡' },
  meleeBlockingValueAdd: { name: '近战格挡加成', value: 'number', line: '近战格挡加成+{num}%' },
  rangedBlockingOdds: { name: '远程格挡率', value: 'rate', line: '远程格挡率+{num}%' },
  rangedBlockingValue: { name: '远程格挡' },
  rangedBlockingValueAdd: { name: '远程格挡加成', value: 'number', line: '远程格挡加成+{num}%' },
  leechOdds: { name: '吸血率', value: 'rate', line: '吸血率+{num}%' },
  leechValue: { name: '吸血值' },
  leechValueAdd: { name: '吸血加成', value: 'number', line: '吸血加成+{num}' },
  recoverHp: { name: '回复加成', value: 'rate', line: '回复加成+{num}%' },
  iceDmgAdd: { name: '冰系伤害加成', value: 'rate', line: '冰系伤害+{num}%' },
  lightningDmgAdd: { name: '雷系伤害加成', value: 'rate', line: '雷系伤害+{num}%' },
  fireDmgAdd: { name: '火系伤害加成', value: 'rate', line: '火系伤害+{num}%' },
  windDmgAdd: { name: '风系伤害加成', value: 'rate', line: '风系伤害+{num}%' },
  frozenOdds: { value: 'rate', line: '冰冻概率+{num}%' },
  attackRate: { name: '攻击力', value: 'rate' },
  hpRate: { name: '生命值', value: 'rate' },
} satisfies Partial<Record<EAttribute, AttributeTexts>>;

/** Attribute texts and avatar asset names that many screens share. Unknown attributes yield "". */
export const GameUtil = {
  getAttrNameStr(key: string): string {
    const name = ATTRIBUTES[key]?.name;
    return name ? Language.getStrByStr(name) : '';
  },

  getAttrValStrByAttrType(key: string, value: number): string {
    const kind = ATTRIBUTES[key]?.value;
    if (!kind) return '';
    if (kind === 'number') return Language.getStrByStr('{num}', { num: getNumStr(value) });
    return Language.getStrByStr('{num}%', { num: value / 100 });
  },

  /** An attribute line of a piece of equipment, such as "暴击率+15%". */
  getEquipmentAttrStr({ type, value }: { type: string; value: number }): string {
    const line = ATTRIBUTES[type]?.line;
    return line ? Language.getStrByStr(line, { num: line.endsWith('%') ? value / 100 : value }) : '';
  },

  getAttributeTypeById: attributeById,

  getPlayerIconUrl: (avatar = 0): string => `playerIcon_${assetOf(avatar)}`,

  getPlayerAvatarSpineUrl: (avatar = 0, big = false): string => `${big ? 'heroBigShow_' : 'hero_'}${assetOf(avatar)}`,
};

/** Unknown avatars fall back to the default one. */
function assetOf(avatar: number): string {
  const row = PlayerAvatarJson.getData(avatar);
  return row?.unlock ? row.assetUrl : '0';
}
