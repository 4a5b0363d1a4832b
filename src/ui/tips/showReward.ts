import type { RewardEntry } from '#shell/data/RewardEntry';
import { ui } from '../panels/ui.ts';

/** Shows rewards, and calls `done` when the player dismisses them. */
export function showReward(rewards: readonly RewardEntry[], done?: () => void): void {
  ui.open({ panel: 'PrefabTip_ShowReward', data: { rewards, cb: done } });
}
