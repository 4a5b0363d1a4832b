/** What the hero screens ask of features that they do not know. `wireShop` and its like fill it. */
export const heroHooks = {
  /** A growth fund has something to claim. */
  isFoundRed: (_fund: number): boolean => false,
};
