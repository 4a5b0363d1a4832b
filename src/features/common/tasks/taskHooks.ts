import { defineHooks } from '#shell/events/hooks';

/** Hooks through which a task's "go" button reaches a feature. */
export const taskHooks = defineHooks('tasks', {
  /** Opens the ranked season, or its preview while no season is running. */
  openRankedSeason: () => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    tasks: typeof taskHooks;
  }
}
