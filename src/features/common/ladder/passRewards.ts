import type { ItemCount } from '#shell/tables/ItemCount';
import { EFoundState, type LadderStep } from './LadderStep.ts';

/** What the pass of a ladder brings for the steps so far, or for `all`, summed by item. */
export function passRewards(steps: readonly LadderStep[], all = false): ItemCount[] {
  const sums = new Map<number, number>();
  for (const { c, state } of steps) {
    if (!all && state === EFoundState.tooEarly) continue;
    for (const [id, count] of c.buyReward ?? []) sums.set(id, (sums.get(id) ?? 0) + count);
  }
  return [...sums].sort(([a], [b]) => a - b);
}
