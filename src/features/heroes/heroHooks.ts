import { defineHooks } from '#shell/events/hooks';

/** What the hero screens need from the shop. */
export const heroHooks = defineHooks('heroes', {
  /** A growth fund has something to claim. */
  isFoundRed: (_fund: number): boolean => false,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    heroes: typeof heroHooks;
  }
}
