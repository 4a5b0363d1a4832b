/*
 * Wraps the server's record of one team and derives the table row, quality, remaining time and
 * claimability from it. The getters read the record at each call, so they follow as soon as
 * `resetProxy` swaps it. The timer does not follow: it keeps the end time it was set with, so
 * `checkExploreTimeout` has to run after `resetProxy`.
 */
import type { game } from '#proto';
import type { Disposable } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { AdventureJson, type AdventureRow } from '#shell/tables/AdventureJson';
import { getLongNumber } from '#shell/text/numbers';
import { ExploreUtil } from './ExploreUtil.ts';

/** A team on an adventure. */
export class ExploreInfo {
  private arrival: Disposable | null = null;

  constructor(private p: game.AdventureInfo) {}

  get c(): AdventureRow {
    return AdventureJson.getData(this.p.adventureId ?? 0) as AdventureRow;
  }

  get entityId(): number {
    return this.p.id ?? 0;
  }

  get heros(): readonly number[] {
    return this.p.heros;
  }

  get exploreQuality(): number {
    return ExploreUtil.geExploreQualityByExploreType(this.c.type);
  }

  get exploreLevel(): number {
    return this.c.advLv;
  }

  /** Server time in seconds. */
  get exploreEndTime(): number {
    return this.p.endTime === undefined ? -1 : getLongNumber(this.p.endTime);
  }

  get secondsLeft(): number {
    return time.getLeftTime(this.exploreEndTime);
  }

  get isCanGetReward(): boolean {
    return ServeTimeUtils.Instance.isOver(this.exploreEndTime);
  }

  resetProxy(record: game.AdventureInfo): void {
    this.p = record;
  }

  /** A snapshot for showing the team after it has been removed. */
  copy(): ExploreInfo {
    // Shares the record instead of cloning it, which is enough because `resetProxy` replaces the
    // record and does not alter it. The copy has no timer.
    return new ExploreInfo(this.p);
  }

  /** Emits an event once when the team returns, independent of the game speed. */
  checkExploreTimeout(): void {
    // Dropping the former timer first leaves at most one per team, however often the record is
    // pushed.
    this.clearExploreTimeout();
    if (this.isCanGetReward) return;
    this.arrival = time.when(this.exploreEndTime, () => eventer.emit(GameEvent.EVENT_EXPLORE_CAN_GET_REWARD_RED));
  }

  clearExploreTimeout(): void {
    this.arrival?.dispose();
    this.arrival = null;
  }
}
