import type { Progress } from '#engine';
import { defineHooks } from '../events/hooks.ts';

/** The steps of the start-up that higher layers implement. */
export const launchHooks = defineHooks('launch', {
  /** Reads the plain configs and the tables. */
  loadConf: async (): Promise<void> => {},
  /** Each reads its tables and subscribes to its pushes, in this order. */
  managers: [] as { getInstance(): { parseConf(): void } }[],
  injectRedPoints: () => {},
  /** Everything that a battle is made of; the player logs in meanwhile. */
  loadAllRes: async (_onProgress: Progress): Promise<void> => {},
  /** The picture behind the camp. */
  preloadHome: async (): Promise<void> => {},
  playClick: () => {},
  /** Reports a step once for each device, or once for each new player. */
  doNewShebeiAnalytics: (_step: number) => {},
  doNewPlayerAnalytics: (_step: number) => {},
});

declare module '#shell/events/hooks' {
  interface HookSets {
    launch: typeof launchHooks;
  }
}
