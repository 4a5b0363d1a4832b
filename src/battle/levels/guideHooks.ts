import { defineHooks } from '#shell/events/hooks';

/** What the tutorial needs from the features. */
export const guideHooks = defineHooks('guides', {
  /** What may pop up at the camp when no guide is due, one over another in this order. */
  homePopups: [] as (() => void)[],
  /** A piece of equipment that the first lesson about equipment can use. */
  hasGuideEquipment: (): boolean => false,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    guides: typeof guideHooks;
  }
}
