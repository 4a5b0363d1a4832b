import { defineHooks } from '#shell/events/hooks';

/** What the hero screens need from the shop. */
export const heroHooks = defineHooks('heroes', {
  /** Whether a growth fund has a reward to claim. */
  isFoundRed: (_fund: number): boolean => false,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    heroes: typeof heroHooks;
  }
}
