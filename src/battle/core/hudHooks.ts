import { defineHooks } from '#shell/events/hooks';

/** What the battle's bars and panels need from the features. */
export const hudHooks = defineHooks('hud', {
  /** Whether a purchased card raises the fast speed to double. */
  isOpenDoubleSpeed: (): boolean => false,
  /** Records whether the player returns from a lost chapter, which triggers offers. */
  setIsFallBack: (_isLost: boolean) => {},
  /** The tavern has a recruit that the player can afford. */
  isRecruitmentDue: (): boolean => false,
  /** Shows a limited gift that the player has not seen yet. */
  checkShowLimitGift: () => {},
  /** Requests the current idle rewards. */
  refreshIdle: () => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    hud: typeof hudHooks;
  }
}
