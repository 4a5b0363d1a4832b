import type { RewardEntry } from '#shell/data/RewardEntry';
import { isReached, type LadderStep } from './LadderStep.ts';

/** The paid rewards of the reached steps, or of `all` steps, summed per item and sorted by item id. */
export function passRewards(steps: readonly LadderStep[], all = false): RewardEntry[] {
  const sums = new Map<number, number>();
  for (const { c } of all ? steps : steps.filter(isReached)) {
    for (const [id, count] of c.buyReward ?? []) sums.set(id, (sums.get(id) ?? 0) + count);
  }
  return [...sums].sort(([a], [b]) => a - b).map(([id, num]) => ({ id, num }));
}
