/*
 * The condition is answered wholly by the exploration manager, so this rule keeps no state; its
 * events name the changes after which the answer may differ.
 */
import { GameEvent } from '#shell/events/GameEvent';
import { ExploreBadge } from './ExploreBadge.ts';
import { ExploreManager } from './ExploreManager.ts';

/** Badge: the player has not seen today's free supply. */
export class RedExploreAdReward extends ExploreBadge {
  protected override readonly events = [
    GameEvent.EVENT_UPDATE_PLAYER_ADVENTURE,
    GameEvent.EVENT_UPDATE_LOCAL_EXPLORE_DATA,
  ];

  protected override waits(): boolean {
    return ExploreManager.getInstance().isExploreAdRewardShowRed();
  }
}
