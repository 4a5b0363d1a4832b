import { EDamage_Direction, EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { FlagAttributeJson } from '#shell/tables/FlagAttributeJson';
import { EAttackType, getAttackTypeByFlag } from '../../core/EAttackType.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { getDmgByFlagType } from '../../core/GameUtil.ts';
import type { Occupant } from '../../core/Occupant.ts';
import { EEnemy_Buff } from '../../enemies/EnemyConst.ts';
import { BonusManager } from '../BonusManager.ts';
import type { EBulletEffect_Type } from '../BulletConsts.ts';
import { type DamageOpt, ILevelAnalyDamageType } from '../DamageOpt.ts';
import type { EHero_SkillEffect } from '../HeroConsts.ts';
import { EMagic_Type } from './EMagic_Type.ts';

/** The effect of a magic on the cell that it hits. */
export type Strike = (cell: GameCell) => void;

/** The name of each element's magic in the statistics. */
const NAMES: Partial<Record<EFlag_Type, EMagic_Type>> = {
  [EFlag_Type.Lightning]: EMagic_Type.LIGHTNING,
  [EFlag_Type.Ice]: EMagic_Type.ICE,
  [EFlag_Type.Fire]: EMagic_Type.FIRE,
  [EFlag_Type.Wind]: EMagic_Type.ARROW,
};

// ---- strength -------------------------------------------------------------------------------------------------------

/** The table values of an element's magic. */
export const valuesOf = (flag: EFlag_Type): readonly number[] =>
  FlagAttributeJson.getDataByFlay(flag)?.effectValues ?? [];

/** What the run's mastery adds to the magic of an element, per mille. */
export const masteryOf = (flag: EFlag_Type): number =>
  Math.max(0, BonusManager.getInstance().data_all.getData_MagicAttack(flag));

/** The value of an effect shared by the heroes' blessings. */
export const lent = (key: EBulletEffect_Type): number => BonusManager.getInstance().data_all.getBulletEffectValue(key);

/** Damage from a share of the player's attack, raised by `add`. Both are per mille. */
export const getDamage = (flag: EFlag_Type, perMille: number, add = 0): number =>
  getDmgByFlagType((GameData.getInstance().getAttack() * perMille * (1000 + add)) / 1_000_000, flag);

// ---- classification -------------------------------------------------------------------------------------------------

/** `bulletId`: the bullet that triggered the magic. */
export const magicHit = (flag: EFlag_Type, isBullet = false, bulletId?: number): DamageOpt => ({
  type: ILevelAnalyDamageType.magic,
  flag,
  magic: NAMES[flag],
  isBullet,
  heroId: bulletId,
});

export const beastHit = (flag: EFlag_Type, skillId: number, fromKill: boolean): DamageOpt => ({
  type: fromKill ? ILevelAnalyDamageType.EnemyDie : ILevelAnalyDamageType.beastSkill,
  flag,
  magic: NAMES[flag],
  skillId,
});

export const skillHit = (skillId: EHero_SkillEffect): DamageOpt => ({
  type: ILevelAnalyDamageType.heroSkill,
  flag: EFlag_Type.Physics,
  skillId,
});

// ---- damage ---------------------------------------------------------------------------------------------------------

/** Damages the cell's occupant if possible, and calls `then` if it survives. */
export function directAttack(
  opt: DamageOpt,
  damage: number,
  then?: (enemy: Occupant) => void,
  text: EAttackType = getAttackTypeByFlag(opt.flag),
  textSize?: number,
): Strike {
  return (cell) => {
    if (!cell.enemy?.data.canBeAdditionAttack()) return;
    cell.enemy.beAttack(damage, opt, null, EDamage_Direction.mind, text, textSize);
    if (cell.enemy) then?.(cell.enemy);
  };
}

/** Applies a burn: `damage` per round, and `splash` to the neighbours. */
export const burning =
  (rounds: number, damage: number, splash = 0) =>
  (enemy: Occupant): void =>
    enemy.addBuff(EEnemy_Buff.Burn, rounds, [damage, splash]);

/** A partner's skill that hits one cell, and then all of `sides` with a value of their own. */
export function strikeWithSides(
  skillId: EHero_SkillEffect,
  main: number,
  side: number,
  sides: readonly GameCell[],
): Strike {
  const [strike, graze] = [main, side].map((value) => {
    const damage = getDamage(EFlag_Type.Physics, value);
    return directAttack(skillHit(skillId), damage, undefined, EAttackType.NORMAL, GameConsts.HERO_ATTACK_TXT_SIZE);
  });
  return (cell) => {
    strike?.(cell);
    for (const one of sides) graze?.(one);
  };
}
