/*
 * Tracks the activity's progress total and which reward rows were claimed. Each push replaces the
 * state and is compared with the previous one, so that an event goes out only for a real change.
 * The badge and the claimable check are computed from the latest push and the reward table.
 */
import { game } from '#proto';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ActivityRewardJson, type ActivityRewardRow } from '#shell/tables/ActivityRewardJson';
import { EActivityRewardType } from './ActivityConst.ts';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** Rewards for reaching totals of the activity's progress, such as the number of draws. */
export class SubActivityProgressRwdInfo extends SubActivityBaseInfo<game.ActOfProgressRwd> {
  override resetProxy(p: game.ActOfProgressRwd): void {
    // These getters read `this.p`, so the old values must be taken before super replaces it.
    const { p: old, gotRwdArray, curProgressVal } = this;
    super.resetProxy(p);
    if (!old) return;
    // Arrays are compared as joined text, [1, 2] as "1,2", because two pushes hold different array
    // objects. If claims and progress both changed, only the claim event is raised.
    if (`${this.gotRwdArray}` !== `${gotRwdArray}`) eventer.emit(GameEvent.EVENT_ACTIVITY_GOT_PROGRESS_REWARD);
    else if (this.curProgressVal !== curProgressVal) eventer.emit(GameEvent.EVENT_ACTIVITY_PROGRESS_CHANGE);
  }

  /** Ids of the claimed rows. */
  get gotRwdArray(): readonly number[] {
    return this.p?.rwd ?? [];
  }

  get curProgressVal(): number {
    return this.p?.cur ?? 0;
  }

  isProgressRwdGot(id: number): boolean {
    return this.gotRwdArray.includes(id);
  }

  isClaimable({ id, special }: ActivityRewardRow): boolean {
    return this.curProgressVal >= special && !this.isProgressRwdGot(id);
  }

  get allConfigs(): ActivityRewardRow[] {
    const { progress_reward } = EActivityRewardType;
    const rows = ActivityRewardJson.getConfigsByActivityIdAndType(this.mainActivityId, progress_reward);
    // sort works in place, so the copy keeps the table's own array in its order.
    return [...(rows ?? [])].sort((a, b) => a.id - b.id);
  }

  override isRed(): boolean {
    return this.allConfigs.some((row) => this.isClaimable(row));
  }

  reqProgressRwd(id: number, done?: () => void, refused?: (message: string) => void): void {
    const request = game.ReqActivity.create({ entityId: this.entityId, id });
    askGame('POST activity/progressRwd', request, done, { refused });
  }
}
