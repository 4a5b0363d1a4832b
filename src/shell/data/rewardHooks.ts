import { defineHooks } from '../events/hooks.ts';
import type { PanelData } from '../PanelName.ts';
import type { EItemID } from './ItemConst.ts';
import type { RewardEntry } from './RewardEntry.ts';

/** Something that a request can give besides items: it remembers what there was and tells what has come since. */
export interface RewardSource {
  record(): void;
  gains(): RewardEntry[];
}

/** What the reward display needs from the features. */
export const rewardHooks = defineHooks('rewards', {
  /** Equipment, titles, exploration and activities, in this order. */
  sources: [] as RewardSource[],
  /** Points that are shown like items but kept by their features. */
  points: {} as { [item in EItemID]?: () => number },
  /** Count of an activity's own item, 0 for any other. */
  activityItem: (_id: number): number => 0,
  /** Ids in the order of the roster. */
  ownedHeroes: (): number[] => [],
  /** What the showcase of a new hero is opened with. */
  heroInfo: (_id: number): PanelData<'HeroSummonShow'>['info'] | null => null,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    rewards: typeof rewardHooks;
  }
}
