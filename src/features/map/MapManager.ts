import { game } from '#proto';
import { cardHooks } from '#shell/data/cardHooks';
import type { Disposable } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { HOUR } from '#shell/rules/durations';
import { idleLoot } from '#shell/rules/idleLoot';

type Done = () => void;
type Fail = (message: string) => void;

const now = (): number => ServeTimeUtils.Instance.getTime();

/** Idle roaming: the time since the last claim, the rewards gathered in it, and the daily sweeps. */
export class MapManager {
  static getInstance(): MapManager {
    return singleton(MapManager);
  }

  /** The last push from the server. Until it arrives, the roaming time counts as full. */
  proxy: game.AfkResult = game.AfkResult.create({ sweep: 0, maxStage: 1, claimAt: 100_000, rewardItems: [] });

  private refetch: Disposable | null = null;

  parseConf(): void {
    netChannel.subscribeHttp(game.AfkResult, this.refreshInfo, this);
  }

  clear(): void {
    this.refetch?.dispose();
  }

  // ---- roaming -----------------------------------------------------------------------------------------------------

  /** More than an hour has passed since the last claim. */
  get isRed(): boolean {
    return this.getTimeLong() > HOUR;
  }

  getMaxTansuoHours(): number {
    return idleLoot.mostHours(cardHooks.privilege);
  }

  /** Seconds since the last claim, up to the maximum roaming time. */
  getTimeLong(): number {
    return Math.min(now() - (this.proxy.claimAt ?? 0), HOUR * this.getMaxTansuoHours());
  }

  /** The chapter that determines the rewards. */
  get sweepStage(): number {
    return Math.max(1, this.proxy.maxStage ?? 1);
  }

  /** The rewards of half an hour, not rounded. */
  getRewardsHafHour(): { id: number; num: number }[] {
    return idleLoot.of(this.sweepStage, idleLoot.withBonus(1, cardHooks.privilege)).map(([id, num]) => ({ id, num }));
  }

  // ---- sweeps ------------------------------------------------------------------------------------------------------

  /** The sweeps left today; negative when a monthly card expired after its extra sweeps were used. */
  getSweepTimes(): number {
    return this.getMaxSweepTimes() - (this.proxy.sweep ?? 0);
  }

  getMaxSweepTimes(): number {
    return idleLoot.sweepsADay(cardHooks.privilege);
  }

  getSweepCost(): number {
    return idleLoot.sweepCost();
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqGetInfo(done?: Done, refused?: Fail): void {
    askGame('GET afk', null, () => done?.(), { refused });
  }

  reqReward(done?: Done, refused?: Fail): void {
    askGame('POST afk', null, () => done?.(), { refused });
  }

  reqSweep(done?: Done, refused?: Fail): void {
    askGame('POST afk/sweep', null, () => done?.(), { refused });
  }

  /** Stores a push and schedules a refetch for the next full half hour, when the server adds rewards. */
  refreshInfo(state: game.AfkResult): void {
    this.proxy = state;
    this.refetch?.dispose();
    const step = idleLoot.stepSeconds();
    const seconds = step - ((now() - (state.claimAt ?? 0)) % step);
    this.refetch = time.setTimeout(() => this.reqGetInfo(), this, seconds);
    eventer.emit(GameEvent.EVENT_REFRESH_SWEEPINFO);
  }
}
