/** What the camp asks of features. `src/main.ts` fills it. */
export const campHooks = {
  /** Something waits in one of the special modes. */
  isDungeonRed: () => false,
};
