import type { HeroInfo } from '#battle/heroes/HeroInfo';
import type { EExploreType } from './ExploreConst.ts';

/** Difficulties of each kind; their qualities begin at 2. */
const DIFFICULTIES = 3;
const FIRST_QUALITY = 2;

/** From 1, the same for a daily adventure and the secret one in the same place. */
const difficultyOf = (type: EExploreType): number => ((type - 1) % DIFFICULTIES) + 1;

export const ExploreUtil = {
  difficultyOf,

  geExploreQualityByExploreType: (type: EExploreType): number => difficultyOf(type) + FIRST_QUALITY - 1,

  /** Within a team: the better quality first, then the stronger hero. */
  selectExploreHerosSort: (a: HeroInfo, b: HeroInfo): number => b.quality - a.quality || b.score - a.score,

  totalScore: (heroes: readonly HeroInfo[]): number => heroes.reduce((sum, { score }) => sum + score, 0),
};
