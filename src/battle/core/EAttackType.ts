/*
 * Turns an element flag into the style of a damage number through a partial lookup table.
 */
import { EFlag_Type } from '#shell/data/GameConsts';

/** Style of a damage number. */
export enum EAttackType {
  NORMAL = 0,
  CRIT = 1,
  WIND = 2,
  FIRE = 3,
  LIGHTNING = 4,
  ICE = 5,
}

const BY_FLAG: Partial<Record<EFlag_Type, EAttackType>> = {
  [EFlag_Type.Wind]: EAttackType.WIND,
  [EFlag_Type.Fire]: EAttackType.FIRE,
  [EFlag_Type.Lightning]: EAttackType.LIGHTNING,
  [EFlag_Type.Ice]: EAttackType.ICE,
};

/**
 * A flag without an entry gives NORMAL; CRIT is never returned, since no flag maps to it.
 */
export const getAttackTypeByFlag = (flag: EFlag_Type): EAttackType => BY_FLAG[flag] ?? EAttackType.NORMAL;
