import { defineHooks } from '../events/hooks.ts';
import type { EAttribute, EFlag_Type } from './GameConsts.ts';

/** Sums of raw values: plain numbers, and rates in hundredths of a percent. */
export type AttributeMap = { readonly [K in EAttribute]?: number };

/** Talents of the training camp, by the names that its tables use. */
export type TalentType = 'attack' | 'hp' | 'addHero' | 'bonus' | 'bulletNum' | 'attackRate' | 'hpRate';

/** Types that the shell only passes on. The battle declares them, since the shell cannot import it. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging.
export interface BattleTypes {}

/** The contributions of the battle and the features to the main hero's strength and to the bullets of a run. */
export const battleSources = defineHooks('battleSources', {
  /** Sums over the heroes in the hero team. */
  teamAttack: (): number => 0,
  teamHp: (): number => 0,
  teamScore: (): number => 0,
  /** Damage bonus by element over all owned heroes, per mille. */
  heroFlagDamage: (): ReadonlyMap<EFlag_Type, number> => new Map(),
  /** Bullets that the team's heroes bring along, in slot order. */
  heroBullets: (): number[] => [],
  /** Sum of the active talents of a type. */
  talent: (_type: TalentType): number => 0,
  trainScore: (): number => 0,
  altarAttack: (): number => 0,
  altarHp: (): number => 0,
  beastScore: (): number => 0,
  fashionScore: (): number => 0,
  /** Bonuses picked in the run: attack in per mille, hit points in percent. */
  bonusAttack: (): number => 0,
  bonusHp: (): number => 0,
  /** Hit points gathered from hero skills in the run, per mille. */
  heroSkillHp: (): number => 0,
  /** Worn equipment, fashion, the worn title and beasts, in this order. */
  attributes: [] as (() => AttributeMap)[],
  /** Whether the tutorial's first level is being played. */
  isGuideLevel: (): boolean => false,
  /** A random bullet id, as a bullet box gives; 0 is the sword. */
  randomBullet: (): number => 0,
  bulletInfo: (_id: number): BattleTypes['bulletInfo'] | undefined => undefined,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    battleSources: typeof battleSources;
  }
}
