import type { EFlag_Type } from '#shell/data/GameConsts';
import { defineHooks } from '#shell/events/hooks';

/** How the player stands in the ranked season. */
export interface RankedSeason {
  /** Key of the last entry into a match, and the week and season that it belongs to. */
  readonly battleKey: number;
  readonly round: number;
  readonly season: number;
  /** The tier. */
  readonly rankLv: number;
  /** The place in the group. */
  readonly rankIndex: number;
  /** Of this week: the best match, and all together. */
  readonly maxDamage: number;
  readonly totalDamage: number;
  /** Fetches the group when it is not known yet. */
  checkNeedGetMatchData(): void;
  /** Fetches the group anew. */
  reqRankMatch(done?: () => void): void;
}

const NO_SEASON: RankedSeason = {
  battleKey: 1,
  round: 1,
  season: 1,
  rankLv: 1,
  rankIndex: 30,
  maxDamage: 0,
  totalDamage: 0,
  checkNeedGetMatchData() {},
  reqRankMatch: (done) => done?.(),
};

/** What the battle needs from the features. */
export const battleHooks = defineHooks('battle', {
  /** The worn fashion, 0 for none. */
  upFashionId: (): number => 0,
  /** The bullet of the worn fashion, 0 for none. */
  upFashionBulletId: (): number => 0,
  /** Elements that count for a skill of the worn fashion. */
  fashionFlag: (): EFlag_Type | null => null,
  /** Its rank, and who sits on it: beasts by their ids, below 1 nobody. */
  altar: (): { stage: number; site: readonly number[] } => ({ stage: 1, site: [] }),
  rankedSeason: (): RankedSeason => NO_SEASON,
  /** Tasks ask how often a beast has helped. */
  countBeastSkill: () => {},
  /** Titles owned at the start count as known. */
  checkTitleIdsInit: () => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    battle: typeof battleHooks;
  }
}
