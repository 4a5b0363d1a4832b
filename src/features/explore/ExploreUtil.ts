import type { HeroInfo } from '#battle/heroes/HeroInfo';
import type { EExploreType } from './ExploreConst.ts';

/** Number of difficulties of each kind. Their qualities start at 2. */
const DIFFICULTIES = 3;
const FIRST_QUALITY = 2;

/** The difficulty, from 1, of a daily or secret adventure type. */
const difficultyOf = (type: EExploreType): number => ((type - 1) % DIFFICULTIES) + 1;

export const ExploreUtil = {
  difficultyOf,

  geExploreQualityByExploreType: (type: EExploreType): number => difficultyOf(type) + FIRST_QUALITY - 1,

  /** Within a team: the better quality first, then the stronger hero. */
  selectExploreHerosSort: (a: HeroInfo, b: HeroInfo): number => b.quality - a.quality || b.score - a.score,

  totalScore: (heroes: readonly HeroInfo[]): number => heroes.reduce((sum, { score }) => sum + score, 0),
};
