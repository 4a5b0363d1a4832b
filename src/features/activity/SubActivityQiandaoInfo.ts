import type { game } from '#proto';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ActivityRewardJson } from '#shell/tables/ActivityRewardJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { EActivityRewardType } from './ActivityConst.ts';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** The sign-in of an activity: one reward for each day on which the player logs in. */
export class SubActivityQiandaoInfo extends SubActivityBaseInfo<game.ActOfSign> {
  override resetProxy(p: game.ActOfSign): void {
    super.resetProxy(p);
    eventer.emit(GameEvent.EVENT_ACTIVITY_SIGN_REFRESH);
  }

  override isRed(): boolean {
    return this.isActive() && (this.p?.day ?? 0) > (this.p?.claimedDay ?? 0);
  }

  /** The rewards of each day, in order. */
  getRewards(): ItemCount[][] {
    const rows = ActivityRewardJson.getConfigsByActivityIdAndType(this.mainActivityId, EActivityRewardType.qian_dao);
    return [...(rows ?? [])].sort((a, b) => a.special - b.special).map(({ reward }) => reward);
  }

  /** Claims every claimable day. */
  reqSingReward(done?: () => void, refused?: (message: string) => void): void {
    askGame('POST activity/signRwd', { entityId: this.entityId }, done, { refused });
  }
}
