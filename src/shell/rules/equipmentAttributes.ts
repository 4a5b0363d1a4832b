import type { AttributeMap } from '../data/battleSources.ts';
import { EAttribute } from '../data/GameConsts.ts';
import { EquipmentGroupJson, type EquipmentGroupRow } from '../tables/EquipmentGroupJson.ts';
import type { EquipmentRow } from '../tables/EquipmentJson.ts';

/** Random attributes are numbered from 1 in this order. */
export const ATTRIBUTES: readonly EAttribute[] = [
  EAttribute.attack,
  EAttribute.hp,
  EAttribute.crit,
  EAttribute.critDamageAdd,
  EAttribute.meleeMissOdds,
  EAttribute.rangedMissOdds,
  EAttribute.meleeBlockingOdds,
  EAttribute.rangedBlockingOdds,
  EAttribute.meleeBlockingValueAdd,
  EAttribute.rangedBlockingValueAdd,
  EAttribute.leechOdds,
  EAttribute.leechValueAdd,
  EAttribute.recoverHp,
  EAttribute.windDmgAdd,
  EAttribute.fireDmgAdd,
  EAttribute.lightningDmgAdd,
  EAttribute.iceDmgAdd,
  EAttribute.attackRate,
  EAttribute.hpRate,
];

export const attributeById = (id = 0): EAttribute | undefined => ATTRIBUTES[id - 1];

export interface AttributeGain {
  type: EAttribute;
  value: number;
}

/** Converts the attributes of an equipment message; unknown ids are skipped. */
export const rolledGains = (attributes: readonly { type?: number; value?: number }[]): AttributeGain[] =>
  attributes.flatMap(({ type: id, value = 0 }) => {
    const type = attributeById(id);
    return type ? { type, value } : [];
  });

/** A worn piece with its rolled values. */
interface WornPiece {
  readonly c: EquipmentRow;
  readonly mainValue: number;
  readonly randomAttr: readonly AttributeGain[];
}

/** A set's bonuses for 2, 4 and 6 worn pieces; all bonuses reached add up. */
export const setBonuses = (set: EquipmentGroupRow): AttributeGain[][] =>
  [
    [set.atributeKeys1, set.attributeValues1] as const,
    [set.atributeKeys2, set.attributeValues2] as const,
    [set.atributeKeys3, set.attributeValues3] as const,
  ].map(([keys, values]) => keys.map((type, i) => ({ type, value: values[i] ?? 0 })));

/** A piece's second attribute, counted once for each team hero of at least `secondLv`; null when it has none. */
export function secondGain(row: EquipmentRow, heroLevels: readonly number[]): AttributeGain | null {
  const { secondAttr, secondLv, secondValue } = row;
  if (!secondAttr || !secondLv || !secondValue) return null;
  return { type: secondAttr, value: secondValue * heroLevels.filter((level) => level >= secondLv).length };
}

/** The total attributes that worn equipment gives the main hero, including set bonuses. */
export function wornAttributes(pieces: readonly WornPiece[], heroLevels: readonly number[]): AttributeMap {
  const gains = pieces
    .flatMap(({ c, mainValue, randomAttr }) => [
      { type: c.mainAttr, value: mainValue },
      secondGain(c, heroLevels) ?? [],
      ...randomAttr,
    ])
    .flat();
  for (const id of new Set(pieces.map(({ c }) => c.groupId))) {
    const set = id ? EquipmentGroupJson.getData(id) : undefined;
    const count = pieces.filter(({ c }) => c.groupId === id).length;
    if (set)
      gains.push(
        ...setBonuses(set)
          .slice(0, Math.floor(count / 2))
          .flat(),
      );
  }
  const sums: { [K in EAttribute]?: number } = {};
  for (const { type, value } of gains) sums[type] = (sums[type] ?? 0) + value;
  return sums;
}
