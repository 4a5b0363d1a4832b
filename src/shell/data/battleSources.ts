import type { EAttribute, EFlag_Type } from './GameConsts.ts';

/** Sums of raw values: plain numbers, and rates in hundredths of a percent. */
export type AttributeMap = { readonly [K in EAttribute]?: number };

/** Talents of the training camp, by the names that its tables use. */
export type TalentType = 'attack' | 'hp' | 'addHero' | 'bonus' | 'bulletNum' | 'attackRate' | 'hpRate';

/**
 * What makes the main hero strong and deals the bullets of a run, beyond the base values of the shell. The battle and
 * the features register theirs; what is not there yet adds nothing.
 */
export const battleSources = {
  /** Sums over the heroes in the hero team. */
  teamAttack: () => 0,
  teamHp: () => 0,
  teamScore: () => 0,
  /** Damage bonus by element over all owned heroes, per mille. */
  heroFlagDamage: (): ReadonlyMap<EFlag_Type, number> => new Map(),
  /** Bullets that the team's heroes bring along, in slot order. */
  heroBullets: (): number[] => [],
  /** Sum of the active talents of a type. */
  talent: (_type: TalentType) => 0,
  trainScore: () => 0,
  altarAttack: () => 0,
  altarHp: () => 0,
  beastScore: () => 0,
  fashionScore: () => 0,
  /** Bonuses picked in the run: attack in per mille, hit points in percent. */
  bonusAttack: () => 0,
  bonusHp: () => 0,
  /** Hit points gathered from hero skills in the run, per mille. */
  heroSkillHp: () => 0,
  /** Worn equipment, fashion, the worn title and beasts, in this order. */
  attributes: [] as (() => AttributeMap)[],
  /** The tutorial's first level is played. */
  isGuideLevel: () => false,
  /** A bullet as boxes deal them; 0 is the sword. */
  randomBullet: () => 0,
};
