import { clock, type Timer, timers } from '#engine';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';

/**
 * The server's clock: anchored by every login and heartbeat, and run on between them by the time that passed. What the
 * server decides by time is asked here, never of the device's date.
 */
export class ServeTimeUtils {
  static readonly Instance = new ServeTimeUtils();

  /** Fetches the new day's state and then calls back; the server manager registers itself. */
  fetchNewDay: (done: (fresh: boolean) => void) => void = () => {};

  /** Milliseconds of `clock.uptime` at the last anchor. */
  private anchoredAt = 0;
  /** The server's seconds at that moment; 0 before the first. */
  private anchor = 0;
  private midnight = 0;
  private midnightTimer: Timer | null = null;
  private refreshing = false;

  /** The next midnight of the server, in its seconds; 0 while unknown. */
  get zeroTime(): number {
    return this.midnight;
  }

  /** Server time in seconds with fractions, or in milliseconds. Before the first anchor: since the start. */
  getTime(inSeconds = true): number {
    const milliseconds = this.anchor * 1000 + clock.uptime() - this.anchoredAt;
    return inSeconds ? milliseconds / 1000 : milliseconds;
  }

  isOver(time: number, inSeconds = true): boolean {
    return this.getTime(inSeconds) >= time;
  }

  initServeTime(seconds: number): void {
    this.anchoredAt = clock.uptime();
    this.anchor = seconds;
    this.awaitMidnight();
  }

  initZeroTime(seconds: number): void {
    this.midnight = seconds;
    if (this.anchor !== 0) this.awaitMidnight();
  }

  /** Logout: nothing fires any more. */
  clear(): void {
    this.midnightTimer?.dispose();
    this.midnightTimer = null;
    this.anchor = 0;
    this.anchoredAt = 0;
    this.midnight = 0;
    this.refreshing = false;
  }

  private awaitMidnight(): void {
    this.midnightTimer?.dispose();
    this.midnightTimer = null;
    if (this.midnight === 0) return;
    const left = this.midnight - this.getTime();
    if (left <= 0) this.refresh();
    else this.midnightTimer = timers.afterReal(left + 1, () => this.refresh());
  }

  /** A reply that still names the old midnight does not ask again: the next anchor does. */
  private refresh(): void {
    if (this.refreshing) return;
    this.refreshing = true;
    eventer.emit(GameEvent.EVENT_REFRESH_BeforeNEWDAY);
    this.fetchNewDay((fresh) => {
      this.refreshing = false;
      if (!fresh) return;
      console.info('0点刷新');
      eventer.emit(GameEvent.EVENT_REFRESH_NEWDAY);
    });
  }
}
