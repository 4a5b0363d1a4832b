import { defineHooks } from '../events/hooks.ts';
import type { PanelData } from '../PanelName.ts';
import type { EItemID } from './ItemConst.ts';
import type { RewardEntry } from './RewardEntry.ts';

/** A kind of reward other than items: `record` takes a snapshot, and `gains` returns what was added since. */
interface RewardSource {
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
  /** Open data for the showcase of a new hero. */
  heroInfo: (_id: number): PanelData<'HeroSummonShow'>['info'] | null => null,
});

declare module '#shell/events/hooks' {
  interface HookSets {
    rewards: typeof rewardHooks;
  }
}
