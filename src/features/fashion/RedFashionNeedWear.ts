/*
 * Is due while a fashion is unlocked but none is worn. It sets its own event list, because the
 * answer depends on the worn fashion as well as the unlocked ones.
 */
import { GameEvent } from '#shell/events/GameEvent';
import { FashionBadge } from './FashionBadge.ts';
import { FashionManager } from './FashionManager.ts';

/** Badge rule: the player owns fashions and wears none. */
export class RedFashionNeedWear extends FashionBadge {
  protected override readonly events = [GameEvent.EVENT_UPDATE_FASHION_DATA, GameEvent.EVENT_UPDATE_FASHION_UPID];

  protected override isDue(): boolean {
    const fashions = FashionManager.getInstance();
    return !fashions.curRoleWearFashion && fashions.hasUnlockFashion();
  }
}
