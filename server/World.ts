import { DAY } from '#shell/rules/durations';
import type { Store } from './Store.ts';

export interface WorldOptions {
  /** Milliseconds since 1970. */
  now?: () => number;
  /** Returns a number in [0, 1); the source of all random draws. */
  random?: () => number;
  /** Simulates payments: every order counts as paid after a moment. Without it, nothing is sold for money. */
  developer?: boolean;
}

/** The server's clock is not set yet while it shows an earlier time: 1970, or the date of the machine's system image. */
export const EARLIEST = Date.UTC(2026, 0, 1) / 1000;

/** What all players share: the clock, the random source, and a key-value store for server-wide data. */
export class World {
  private offset: number;
  private firstStart: number;
  private readonly source: () => number;
  readonly random: () => number;
  readonly sellsForMoney: boolean;

  constructor(
    readonly store: Store,
    { now = Date.now, random = Math.random, developer = false }: WorldOptions = {},
  ) {
    this.source = now;
    this.random = random;
    this.sellsForMoney = developer;
    this.offset = this.read('clock', 0);
    this.firstStart = this.read('openedAt', this.now());
    this.write('openedAt', this.firstStart);
  }

  /** The time of the server's first start, in server seconds. If the clock was ahead then, the time of its correction. */
  get openedAt(): number {
    const now = this.now();
    if (now < this.firstStart && now >= EARLIEST) {
      this.firstStart = now;
      this.write('openedAt', now);
    }
    return this.firstStart;
  }

  /** Server seconds. */
  now(): number {
    return Math.floor(this.source() / 1000) + this.offset;
  }

  /** Moves the clock, for tests. The offset is stored and survives a restart. */
  moveClock(seconds: number): void {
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
