import type { Node, Point } from '#engine';

/** What the battle's panels ask of the bars, and of features that are not there yet. */
export const hudHooks = {
  /** Things of the battlefield fly to these counters; the bars name them when they load. */
  bulletCounter: (): Node | null => null,
  /** World place of the counter of an item. */
  dropCounter: (_itemId: number): Point | null => null,

  /** A bought card doubles the speed-up. */
  isOpenDoubleSpeed: () => false,
  /** The player comes home from a lost chapter, or not: encouraging offers follow. */
  setIsFallBack: (_isLost: boolean) => {},
  /** The tavern has a recruit that the player can afford. */
  isRecruitmentDue: () => false,
  /** A limited gift that has not been shown yet pops up. */
  checkShowLimitGift: () => {},
  /** What the idle heroes have found meanwhile is asked for again. */
  refreshIdle: () => {},
};
