import { defineHooks } from '#shell/events/hooks';

/** What the camp needs from other features. */
export const campHooks = defineHooks('camp', {
  /** Something waits in one of the special modes. */
  isDungeonRed: (): boolean => false,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    camp: typeof campHooks;
  }
}
