import type { EFlag_Type } from '#shell/data/GameConsts';
import { defineHooks } from '#shell/events/hooks';

/** The player's state in the ranked season. */
interface RankedSeason {
  /** Key of the last entry into a match, and the week and season that it belongs to. */
  readonly battleKey: number;
  readonly round: number;
  readonly season: number;
  /** The tier. */
  readonly rankLv: number;
  /** The player's rank in the group. */
  readonly rankIndex: number;
  /** This week's damage: the best match and the total. */
  readonly maxDamage: number;
  readonly totalDamage: number;
  /** Fetches the group when it is not known yet. */
  checkNeedGetMatchData(): void;
  /** Fetches the group again. */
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
  /** Element of the worn fashion, null for none. */
  fashionFlag: (): EFlag_Type | null => null,
  /** The altar's rank and the beast id of each seat; 0 or less is no beast. */
  altar: (): { stage: number; site: readonly number[] } => ({ stage: 1, site: [] }),
  rankedSeason: (): RankedSeason => NO_SEASON,
  /** Counts the use of a beast skill for the tasks. */
  countBeastSkill: () => {},
  /** Marks the titles owned at login as seen. */
  checkTitleIdsInit: () => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    battle: typeof battleHooks;
  }
}
