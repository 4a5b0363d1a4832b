/** What the tutorial asks of features. `src/main.ts` fills it. */
export const guideHooks = {
  /** What may pop up at the camp when no guide is due, one over another in this order. */
  homePopups: [] as (() => void)[],
  /** A piece of equipment that the first lesson about equipment can use. */
  hasGuideEquipment: () => false,
};
