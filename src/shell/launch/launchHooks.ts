import type { Progress } from '#engine';

/** What the launch runs of the floors above. `src/main.ts` fills it. */
export const launchHooks = {
  /** Reads the plain configs and the tables. */
  loadConf: async (): Promise<void> => {},
  /** Each reads its tables and subscribes to its pushes, in this order. */
  managers: [] as (() => { parseConf(): void })[],
  injectRedPoints: () => {},
  /** Everything that a battle is made of; the player logs in meanwhile. */
  loadAllRes: async (_onProgress: Progress): Promise<void> => {},
  /** The picture behind the camp. */
  preloadHome: async (): Promise<void> => {},
  playClick: () => {},
  /** Reports a step once for each device, or once for each new player. */
  doNewShebeiAnalytics: (_step: number) => {},
  doNewPlayerAnalytics: (_step: number) => {},
};
