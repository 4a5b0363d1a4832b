/** What tasks and messages ask of other features. `src/main.ts` fills it. */
export const socialPlaces = {
  /** The ranked season opens by rules of its own. */
  openRankedSeason: () => {},
  /** One of the starter gifts is free. */
  isStartGiftRed: () => false,
};
