import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { Explore_Select_Hero_Max_Num } from '#shell/rules/exploration';
import { ExploreUtil } from './ExploreUtil.ts';

/**
 * Picks the weakest three heroes with enough power, so that strong ones stay free, or else the strongest three. Among
 * teams of equal power it takes the first in the former case and the last in the latter.
 */
export function chooseTeam(heroes: readonly HeroInfo[], needPower: number): HeroInfo[] {
  if (heroes.length <= Explore_Select_Hero_Max_Num) return sorted(heroes);
  const scores = heroes.map(({ score }) => score);
  let enough = Number.POSITIVE_INFINITY;
  let most = Number.NEGATIVE_INFINITY;
  let weakest: number[] = [];
  let strongest: number[] = [];
  for (let i = 0; i < heroes.length; i++) {
    for (let j = i + 1; j < heroes.length; j++) {
      for (let k = j + 1; k < heroes.length; k++) {
        const total = (scores[i] ?? 0) + (scores[j] ?? 0) + (scores[k] ?? 0);
        if (total >= needPower && total < enough) [enough, weakest] = [total, [i, j, k]];
        if (total >= most) [most, strongest] = [total, [i, j, k]];
      }
    }
  }
  const chosen = weakest.length > 0 ? weakest : strongest;
  return sorted(chosen.flatMap((index) => heroes[index] ?? []));
}

const sorted = (team: readonly HeroInfo[]): HeroInfo[] => [...team].sort(ExploreUtil.selectExploreHerosSort);
