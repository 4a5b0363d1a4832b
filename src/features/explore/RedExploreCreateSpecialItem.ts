import { GameEvent } from '#shell/events/GameEvent';
import { ExploreBadge } from './ExploreBadge.ts';
import { heldMaps } from './heldMaps.ts';

/** Badge: the player holds a usable treasure map. */
export class RedExploreCreateSpecialItem extends ExploreBadge {
  protected override readonly events = [GameEvent.EVENT_REFRESH_ITEM];

  protected override waits(): boolean {
    return heldMaps().length > 0;
  }
}
