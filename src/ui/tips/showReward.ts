import type { RewardEntry } from '#shell/data/RewardEntry';
import { ui } from '../panels/ui.ts';

/** Shows what the player has got; `done` when he has seen it. */
export function showReward(rewards: readonly RewardEntry[], done?: () => void): void {
  ui.open({ panel: 'PrefabTip_ShowReward', data: { rewards, cb: done } });
}
