import { defineHooks } from '#shell/events/hooks';

/** What the camp needs from other features. */
export const campHooks = defineHooks('camp', {
  /** Whether one of the special modes has a badge. */
  isDungeonRed: (): boolean => false,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    camp: typeof campHooks;
  }
}
