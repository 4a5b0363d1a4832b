import { EDamage_Direction, type EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { EEnemy_Buff } from '../enemies/EnemyConst.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import type { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { chance } from './chance.ts';
import { getAttackTypeByFlag } from './EAttackType.ts';
import type { GameCell } from './GameCell.ts';
import type { Occupant } from './Occupant.ts';

/** The only debuffs that can affect a boss; their chance is divided by `BOSS_RESISTANCE`. */
const BOSS_DEBUFFS: ReadonlySet<EEnemy_Buff> = new Set([EEnemy_Buff.Dizzy, EEnemy_Buff.JiaoXie]);
const BOSS_RESISTANCE = 5;

/** Damage factor of an element, per mille: the player's bonus, the level's term and the run's bonus combined. */
function flagFactor(flag: EFlag_Type): number {
  const term = LevelManager.getInstance().currentLevel.getTermEffectValue(flag as ELevelTermEffectType);
  const bonus = Math.max(0, BonusManager.getInstance().data_all.getData_FlagAttack(flag));
  const own = 1000 + GameData.getInstance().getFlagDamageAdd(flag);
  return (((own * (1000 + term)) / 1000) * (1000 + bonus)) / 1000;
}

/** Hits a cell with `valuePerMille` of the player's attack, raised by the element's factor. */
export function doOneSkillAttack(
  cell: GameCell,
  skillId: number,
  flag: EFlag_Type,
  valuePerMille: number,
  direction = EDamage_Direction.mind,
  textSize?: number,
  mute?: boolean,
  damageType = ILevelAnalyDamageType.heroSkill,
): void {
  const base = (GameData.getInstance().getAttack() * valuePerMille) / 1000;
  const factor = flagFactor(flag);
  const damage = Math.floor(factor > 1000 ? Math.ceil((factor * base) / 1000) : base);
  cell.hit(null, damage, { type: damageType, flag, skillId }, direction, getAttackTypeByFlag(flag), textSize, mute);
}

export const getDmgByFlagType = (damage: number, flag: EFlag_Type): number =>
  Math.ceil((damage * flagFactor(flag)) / 1000);

/** Rolls whether a debuff with a chance of `perMille` is applied. */
export function doCheckEnemyDeBuffRandom(enemy: Occupant, perMille: number, kind: EEnemy_Buff): boolean {
  const roll = chance.roll() * 1000;
  if (!enemy.data.isBoss()) return roll <= perMille;
  return BOSS_DEBUFFS.has(kind) && roll * BOSS_RESISTANCE <= perMille;
}

/** Scale and anchor of an effect on an occupant that covers `cells` cells. */
export function getScaleAndAntchorByCellCount(cells = 1, factor = 1): [scale: number, anchor: number] {
  if (cells === 9) return [2.5 * factor, 0.5];
  if (cells === 4) return [1.85 * factor, 0.25];
  return [factor, 0.5];
}

/** Scale of a buff icon above an occupant that covers `cells` cells. */
export const getTopBuffScaleyCellCount = (cells = 1): number => (cells === 9 ? 0.8 : cells === 4 ? 0.5 : 0.38);
