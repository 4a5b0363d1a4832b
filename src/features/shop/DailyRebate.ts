import type { game } from '#proto';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { rebateRows } from '#shell/rules/rebate';
import type { OftenTaskRow } from '#shell/tables/OftenTaskJson';

export enum ERebateClaim {
  row = 0,
  freeGift = 1,
}

/** The daily rebate: a reward for each day on which the player paid at least a target amount. */
export class DailyRebate {
  /** The last push, or null before the first. */
  dailyChargeProxy: game.DailyCharge | null = null;

  refreshDailyChargeInfo(charge: game.DailyCharge): void {
    this.dailyChargeProxy = charge;
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  get rows(): OftenTaskRow[] {
    return rebateRows(this.dailyChargeProxy?.round);
  }

  /** The current day of the cycle, from 1. */
  get day(): number {
    return this.dailyChargeProxy?.day || 1;
  }

  /** Ids of the rows recorded as earned, including today's once its target is reached. */
  private get reached(): number[] {
    const { hisCharge = [], charge = 0 } = this.dailyChargeProxy ?? {};
    const today = this.rows[this.day - 1];
    return today && charge >= today.target && !hisCharge.includes(today.id) ? [...hisCharge, today.id] : hisCharge;
  }

  /** Whether a row's reward is earned: its day is past, or it is today's row and enough was paid today. */
  isEarned({ id, day = 1 }: OftenTaskRow): boolean {
    return day < this.day || this.reached.includes(id);
  }

  isClaimed(id: number): boolean {
    return this.dailyChargeProxy?.claimedList.includes(id) ?? false;
  }

  get hasFreeGift(): boolean {
    return this.dailyChargeProxy !== null && this.dailyChargeProxy.dayGift !== 1;
  }

  isDailyBackRed(): boolean {
    if (!SystemManager.getInstance().isOpenSystem(ESystem_ID.ChargeBack) || !this.dailyChargeProxy) return false;
    return this.hasFreeGift || this.reached.length > this.dailyChargeProxy.claimedList.length;
  }

  /** `taskId` is the id of the row, or 1 for the free gift. */
  reqDailyCumulative(
    taskId: number,
    tType: ERebateClaim,
    done?: () => void,
    refused?: (message: string) => void,
  ): void {
    askGame('POST daily-cumulative', { taskId, tType }, done, { refused });
  }
}
