import { clock, type Timer, timers } from '#engine';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';

/**
 * The server's clock, synchronized at every login and heartbeat. Use it, never the device's date, for anything that the
 * server decides by time.
 */
export class ServeTimeUtils {
  static readonly Instance = new ServeTimeUtils();

  /** Fetches the new day's state and calls back; set by the server manager. */
  fetchNewDay: (done: (fresh: boolean) => void) => void = () => {};

  /** Milliseconds of `clock.uptime` at the last anchor. */
  private anchoredAt = 0;
  /** Server seconds at the last anchor; 0 before the first. */
  private anchor = 0;
  private midnight = 0;
  private midnightTimer: Timer | null = null;
  private refreshing = false;

  /** The next midnight of the server, in its seconds; 0 while unknown. */
  get zeroTime(): number {
    return this.midnight;
  }

  /** Server time in fractional seconds, or in milliseconds. Before the first anchor it is the uptime. */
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

  /** Resets the clock and cancels its timer, at logout. */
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

  /** A reply that still carries the old midnight does not trigger another request; the next anchor does. */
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
