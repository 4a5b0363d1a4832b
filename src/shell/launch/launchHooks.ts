import type { Progress } from '#engine';
import { defineHooks } from '../events/hooks.ts';

/** The steps of the start-up that higher layers implement. */
export const launchHooks = defineHooks('launch', {
  /** Reads the plain configs and the tables. */
  loadConf: async (): Promise<void> => {},
  /** Each reads its tables and subscribes to its pushes, in this order. */
  managers: [] as { getInstance(): { parseConf(): void } }[],
  injectRedPoints: () => {},
  /** Loads the battle resources while the player logs in. */
  loadAllRes: async (_onProgress: Progress): Promise<void> => {},
  /** Loads the camp's background. */
  preloadHome: async (): Promise<void> => {},
  /** Synthesises the sounds ahead. */
  prepareSounds: () => {},
  playClick: () => {},
  /** Report an analytics step, once per device or once per new player. */
  doNewShebeiAnalytics: (_step: number) => {},
  doNewPlayerAnalytics: (_step: number) => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    launch: typeof launchHooks;
  }
}
