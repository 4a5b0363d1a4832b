import { HeroFiveLevelJson, type HeroMilestone } from '../tables/HeroFiveLevelJson.ts';
import type { HeroRow } from '../tables/HeroJson.ts';
import { total } from './weights.ts';

export const TEAM_SLOTS = 8;

/** A hero's level and stars; level 0 means that the hero is not owned. */
export interface Growth {
  level: number;
  star: number;
}

const sumOfFirst = (values: readonly number[] | undefined, count: number): number =>
  total((values ?? []).slice(0, Math.max(0, count)));

/** A base value with the gains of all levels, raised by the stars' bonus, which is given per mille. */
function grown({ level, star }: Growth, base: number, perLevel: number[], firstStar: number, perStar: number[]) {
  const bonus = star > 0 ? firstStar + sumOfFirst(perStar, star - 1) : 0;
  return ((base + sumOfFirst(perLevel, level - 1)) * (1000 + bonus)) / 1000;
}

export const heroAttack = (hero: HeroRow, growth: Growth): number =>
  grown(growth, hero.atkBase, hero.atkGrowup, hero.atkStarBase, hero.atkStarGrowup);

export const heroHp = (hero: HeroRow, growth: Growth): number =>
  grown(growth, hero.hpBase, hero.hpGrowup, hero.hpStarBase, hero.hpStarGrowup);

/** How many milestones of one kind (there is one at every fifth level) the hero has reached at that level. */
export function milestonesReached({ quality }: HeroRow, level: number, kind: HeroMilestone): number {
  const column = `quality${quality}` as 'quality1';
  return HeroFiveLevelJson.jsonData.filter((row) => row.level <= level && row[column] === kind).length;
}

export const heroBulletLevel = (hero: HeroRow, level: number): number =>
  level > 0 ? 1 + milestonesReached(hero, level, 'bulletLvUp') : 0;

export const heroSkillLevel = (hero: HeroRow, level: number): number => milestonesReached(hero, level, 'skillLvUp');

/** The hero's power score; 0 while the hero is not owned. */
export function heroPower(hero: HeroRow, growth: Growth): number {
  if (growth.level === 0) return 0;
  const skills = heroBulletLevel(hero, growth.level) + heroSkillLevel(hero, growth.level);
  return Math.ceil((5 * heroAttack(hero, growth) + heroHp(hero, growth)) * (1 + 0.05 * skills));
}

/** The damage bonus, per mille, that the hero gives to all heroes for its element. */
export const heroElementBonus = (hero: HeroRow, { level, star }: Growth): number =>
  milestonesReached(hero, level, 'addFlagValue') * hero.addFlagValue + sumOfFirst(hero.flagStarGrowup, star - 1);
