/** What the camp asks of features. `src/main.ts` fills it. */
export const campPlaces = {
  /** Something waits in one of the special modes. */
  isDungeonRed: () => false,
};
