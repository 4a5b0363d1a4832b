import { defineHooks } from '#shell/events/hooks';

/** What the battle's bars and panels need from the features. */
export const hudHooks = defineHooks('hud', {
  /** A bought card doubles the speed-up. */
  isOpenDoubleSpeed: (): boolean => false,
  /** The player comes home from a lost chapter, or not: encouraging offers follow. */
  setIsFallBack: (_isLost: boolean) => {},
  /** The tavern has a recruit that the player can afford. */
  isRecruitmentDue: (): boolean => false,
  /** A limited gift that has not been shown yet pops up. */
  checkShowLimitGift: () => {},
  /** What the idle heroes have found meanwhile is asked for again. */
  refreshIdle: () => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    hud: typeof hudHooks;
  }
}
