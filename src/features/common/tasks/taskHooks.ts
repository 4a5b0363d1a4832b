/** Hooks through which a task's "go" button reaches a feature. */
export const taskHooks = {
  /** Opens the ranked season, or its preview while no season is running. */
  openRankedSeason: () => {},
};
