import type { game, Init } from '#proto';
import { ClientState } from './ClientState.ts';
import type { Feature } from './Feature.ts';
import type { World } from './World.ts';

type Sections = Record<string, object>;

/** Stand among the names of sections for what goes by the clock, or by the calendar alone. */
const [TIME, DAY] = [' time', ' day'];

/** A player's record: one section for each feature that keeps something. Requests change it in place. */
export class Player {
  /** What goes out with the reply of this request and never again. */
  once: Init<game.BaseData> = {};
  readonly client = new ClientState();

  private second = 0;
  private midnight = 0;
  private readonly sections: Sections;
  /** Sections that have their present shape. */
  private readonly shaped = new Set<string>();
  /** Each section as it was when it was last compared. */
  private readonly texts: Map<string, string>;
  /** Sections that were in use since then: no other one can have changed. */
  private used = new Set<string>();
  /** Names of what has changed since somebody asked. */
  private changed = new Set<string>();
  private isStored = true;
  /** As long as nothing has been compared since the request began. */
  private canUndo = false;

  constructor(
    readonly id: number,
    record: string,
    readonly world: World,
    /** All features of the server, in the order in which their hooks run. */
    readonly features: readonly Feature[],
  ) {
    this.beginRequest();
    this.sections = JSON.parse(record);
    this.texts = new Map(Object.entries(this.sections).map(([name, section]) => [name, JSON.stringify(section)]));
  }

  /** Server seconds of the request that is being answered. */
  get now(): number {
    this.used.add(TIME);
    return this.second;
  }

  /** The midnight before, for what stays the same all day. */
  get today(): number {
    this.used.add(DAY);
    return this.midnight;
  }

  beginRequest(): void {
    this.setTime(this.world.now());
    this.once = {};
    this.canUndo = true;
  }

  /** Runs `work` with `now` and `today` set to an earlier time, for something that was due while the player was away. */
  asOf(seconds: number, work: () => void): void {
    const present = this.second;
    this.setTime(seconds);
    work();
    this.setTime(present);
  }

  private setTime(now: number): void {
    const midnight = new Date(now * 1000).setHours(0, 0, 0, 0) / 1000;
    if (now !== this.second) this.changed.add(TIME);
    if (midnight !== this.midnight) this.changed.add(DAY);
    this.second = now;
    this.midnight = midnight;
  }

  /** Takes back what a refused request has done so far; false when that is not possible any more. */
  undo(): boolean {
    if (!this.canUndo) return false;
    for (const name of this.usedSections()) {
      const text = this.texts.get(name);
      if (text) this.sections[name] = JSON.parse(text);
      else delete this.sections[name];
      this.shaped.delete(name);
    }
    return true;
  }

  section<State extends object>(name: string, fresh: (player: Player) => State): State {
    this.used.add(name);
    if (!this.shaped.has(name)) {
      this.shaped.add(name);
      this.sections[name] = { ...fresh(this), ...this.sections[name] };
    }
    return this.sections[name] as State;
  }

  /** Does the work and gives, beside its result, names for all that it went by. */
  watch<Result>(work: () => Result): [result: Result, grounds: ReadonlySet<string>] {
    const before = this.used;
    this.used = new Set();
    const result = work();
    const grounds = this.used;
    this.used = new Set([...before, ...grounds]);
    return [result, grounds];
  }

  /** Names for all that has changed since the last call, as `watch` gives them. */
  takeChanges(): ReadonlySet<string> {
    this.compare();
    const { changed } = this;
    this.changed = new Set();
    return changed;
  }

  /** The record as it is to be stored; nothing when it has not changed since the last time. */
  takeRecord(): string | null {
    this.compare();
    if (this.isStored) return null;
    this.isStored = true;
    return `{${[...this.texts].map(([name, text]) => `${JSON.stringify(name)}:${text}`).join()}}`;
  }

  /** Takes note of the day; true when it has begun since the last request. */
  entersNewDay(): boolean {
    const calendar = own(this);
    const { today } = this;
    const isNew = calendar.day > 0 && calendar.day < today;
    calendar.day = Math.max(calendar.day, today);
    return isNew;
  }

  private compare(): void {
    this.canUndo = false;
    for (const name of this.usedSections()) {
      const text = JSON.stringify(this.sections[name]);
      if (text === this.texts.get(name)) continue;
      this.texts.set(name, text);
      this.changed.add(name);
      this.isStored = false;
    }
  }

  /** Those since the last call. */
  private usedSections(): string[] {
    const names = [...this.used].filter((name) => name !== TIME && name !== DAY);
    this.used.clear();
    return names;
  }
}

/**
 * A feature's own part of the record. What an older record lacks is filled up from `fresh`.
 *
 *     const own = section('stamina', () => ({ bought: 0 }));
 *     own(player).bought++;
 */
export function section<State extends object>(
  name: string,
  fresh: (player: Player) => State,
): (player: Player) => State {
  return (player) => player.section(name, fresh);
}

/** Midnight, in server seconds, of the day of the last request. */
const own = section('calendar', () => ({ day: 0 }));
