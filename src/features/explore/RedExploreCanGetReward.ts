/*
 * The badge is on as soon as one team can be claimed and off when the list is empty; the claimable
 * state is read afresh from each team, not stored here.
 */
import { GameEvent } from '#shell/events/GameEvent';
import { ExploreBadge } from './ExploreBadge.ts';
import { ExploreManager } from './ExploreManager.ts';

/** Badge: a team has returned. */
export class RedExploreCanGetReward extends ExploreBadge {
  protected override readonly events = [
    GameEvent.EVENT_UPDATE_ADVENTURE_LIST,
    GameEvent.EVENT_EXPLORE_CAN_GET_REWARD_RED,
  ];

  protected override waits(): boolean {
    return ExploreManager.getInstance()
      .getAllExploreInfos()
      .some(({ isCanGetReward }) => isCanGetReward);
  }
}
