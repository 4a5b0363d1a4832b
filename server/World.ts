import { DAY } from '#shell/rules/durations';
import { GameTime, type Reading } from './GameTime.ts';
import type { Store } from './Store.ts';

export interface WorldOptions {
  /** The machine's clock: milliseconds since 1970. */
  now?: () => number;
  /** Milliseconds since an arbitrary moment, which run on evenly when the clock is set. */
  uptime?: () => number;
  /** Returns a number in [0, 1); the source of all random draws. */
  random?: () => number;
  /** Simulates payments: every order counts as paid after a moment. Without it, nothing is sold for money. */
  developer?: boolean;
}

/** What all players share: the time, the random source, and a key-value store for server-wide data. */
export class World {
  private offset: number;
  /** The time of the server's first start, in server seconds. */
  readonly openedAt: number;
  /** The machine's clock in seconds, for comparison with times from other machines. */
  readonly machineTime: () => number;
  private readonly time: GameTime;
  /** The reading with which the time goes on after a restart. */
  private stored: Reading;
  readonly random: () => number;
  readonly sellsForMoney: boolean;

  constructor(
    readonly store: Store,
    { now = Date.now, uptime = () => performance.now(), random = Math.random, developer = false }: WorldOptions = {},
  ) {
    this.machineTime = () => Math.floor(now() / 1000);
    this.random = random;
    this.sellsForMoney = developer;
    this.offset = this.read('clock', 0);
    const openedAt = this.read<number | null>('openedAt', null);
    // Older databases have no reading. The clock has shown at least the time of their first start.
    const known = openedAt === null ? this.machineTime() : openedAt - this.offset;
    this.stored = this.read('reading', { clock: known, lead: 0 });
    this.time = new GameTime(this.machineTime, () => uptime() / 1000, this.stored);
    this.openedAt = openedAt ?? this.now();
    if (openedAt === null) this.write('openedAt', this.openedAt);
  }

  /** Server seconds. They never run back, even if the machine's clock is set back. */
  now(): number {
    const reading = this.time.read();
    if (reading !== this.stored) this.write('reading', reading);
    this.stored = reading;
    return Math.floor(reading.clock + reading.lead) + this.offset;
  }

  /** Advances the time, for tests. The offset is stored and survives a restart. */
  moveClock(seconds: number): void {
    if (seconds < 0) throw new Error('The time cannot be set back');
    this.offset += Math.trunc(seconds);
    this.write('clock', this.offset);
  }

  /** A random integer from `from` to `to`, inclusive. */
  draw(from: number, to: number): number {
    return from + Math.floor(this.random() * (to - from + 1));
  }

  read<T>(name: string, otherwise: T): T {
    const row = this.store.get<{ value: string }>('SELECT value FROM world WHERE name = ?', name);
    return row ? JSON.parse(row.value) : otherwise;
  }

  write(name: string, value: unknown): void {
    this.store.run('INSERT OR REPLACE INTO world VALUES (?, ?)', name, JSON.stringify(value));
  }
}

/** The next midnight, in the time zone of the machine. */
export function nextMidnight(seconds: number): number {
  return new Date(seconds * 1000).setHours(24, 0, 0, 0) / 1000;
}

/** Whole days since 1970, in the time zone of the machine. */
export function dayOf(seconds: number): number {
  const date = new Date(seconds * 1000);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / (DAY * 1000);
}

/** The midnight, in server seconds, with which a day of `dayOf` begins. */
export const midnightOf = (day: number): number => new Date(1970, 0, 1 + day).getTime() / 1000;
