import { defineHooks } from '#shell/events/hooks';

/** What the tutorial needs from the features. */
export const guideHooks = defineHooks('guides', {
  /** The camp's pop-ups, checked in this order when no guide is due. */
  homePopups: [] as (() => void)[],
  /** Whether the player owns a piece that the equipment guide can use. */
  hasGuideEquipment: (): boolean => false,
  /** Whether the player has already done what a guide teaches. */
  hasRecruited: (): boolean => false,
  hasTrained: (): boolean => false,
  hasSummonedBeast: (): boolean => false,
  hasBeast: (): boolean => false,
  isExploring: (): boolean => false,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    guides: typeof guideHooks;
  }
}
