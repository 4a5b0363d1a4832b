/** What tasks and messages ask of other features. `src/main.ts` fills it. */
export const socialHooks = {
  /** The ranked season opens by rules of its own. */
  openRankedSeason: () => {},
  /** The welfare screen has a page for them. */
  openStarterGifts: () => {},
};
