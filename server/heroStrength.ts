import { HeroFiveLevelJson, type HeroMilestone } from '#shell/tables/HeroFiveLevelJson';
import type { HeroRow } from '#shell/tables/HeroJson';

/** How far a hero has grown; level 0 is not owned. */
export interface Growth {
  level: number;
  star: number;
}

export interface HeroStrength {
  attack: number;
  hp: number;
  /** Share of the power score. */
  score: number;
  /** Damage that the whole roster gains for the hero's element, per mille. */
  element: number;
}

export function heroStrength(hero: HeroRow, { level, star }: Growth): HeroStrength {
  const grow = (base: number, levels: number[], firstStar: number, stars: number[]): number => {
    const gain = star > 0 ? firstStar + sum(stars, star - 1) : 0;
    return ((base + sum(levels, level - 1)) * (1000 + gain)) / 1000;
  };
  const attack = grow(hero.atkBase, hero.atkGrowup, hero.atkStarBase, hero.atkStarGrowup);
  const hp = grow(hero.hpBase, hero.hpGrowup, hero.hpStarBase, hero.hpStarGrowup);
  const skills = 1 + reached(hero, level, 'bulletLvUp') + reached(hero, level, 'skillLvUp');
  return {
    attack,
    hp,
    score: Math.ceil((5 * attack + hp) * (1 + 0.05 * skills)),
    element: reached(hero, level, 'addFlagValue') * hero.addFlagValue + sum(hero.flagStarGrowup, star - 1),
  };
}

function sum(values: number[], count: number): number {
  return values.slice(0, Math.max(0, count)).reduce((total, value) => total + value, 0);
}

/** How many milestones of that kind a hero of this quality has passed. */
function reached(hero: HeroRow, level: number, milestone: HeroMilestone): number {
  const column = `quality${hero.quality}` as 'quality1';
  return HeroFiveLevelJson.jsonData.filter((row) => row.level <= level && row[column] === milestone).length;
}
