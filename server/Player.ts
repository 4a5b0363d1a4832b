import type { game, Init } from '#proto';
import { ClientState } from './ClientState.ts';
import type { Feature } from './Feature.ts';
import type { World } from './World.ts';

type Sections = Record<string, object>;

/**
 * Dependency names for the current second and the current day. The leading space keeps them apart from section names.
 */
const [TIME, DAY] = [' time', ' day'];

/** A player's record: one section for each feature that stores something. Handlers change the sections in place. */
export class Player {
  /** Extra fields for the reply to the current request only. */
  once: Init<game.BaseData> = {};
  readonly client = new ClientState();

  private second = 0;
  private midnight = 0;
  private readonly sections: Sections;
  /** Sections whose missing fields have been filled with defaults. */
  private readonly initialised = new Set<string>();
  /** The JSON of each section at the last comparison. */
  private readonly texts: Map<string, string>;
  /** Sections accessed since the last comparison; no other section can have changed. */
  private used = new Set<string>();
  /** Dependencies that have changed since the last `takeChanges`. */
  private changed = new Set<string>();
  private isStored = true;
  /** True from the start of a request until its first comparison. */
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

  /** The time of the current request, in server seconds. */
  get now(): number {
    this.used.add(TIME);
    return this.second;
  }

  /** The last midnight, in server seconds. State that reads this and not `now` is not recomputed every second. */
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

  /** Reverts the changes of a refused request. Returns false when that is no longer possible. */
  undo(): boolean {
    if (!this.canUndo) return false;
    for (const name of this.usedSections()) {
      const text = this.texts.get(name);
      if (text) this.sections[name] = JSON.parse(text);
      else delete this.sections[name];
      this.initialised.delete(name);
    }
    return true;
  }

  section<State extends object>(name: string, fresh: (player: Player) => State): State {
    this.used.add(name);
    if (!this.initialised.has(name)) {
      this.initialised.add(name);
      this.sections[name] = { ...fresh(this), ...this.sections[name] };
    }
    return this.sections[name] as State;
  }

  /** Runs `work`, and returns its result with the names of the sections and times that it read. */
  watch<Result>(work: () => Result): [result: Result, dependencies: ReadonlySet<string>] {
    const before = this.used;
    this.used = new Set();
    const result = work();
    const dependencies = this.used;
    this.used = new Set([...before, ...dependencies]);
    return [result, dependencies];
  }

  /** Returns the dependencies, named as by `watch`, that have changed since the last call. */
  takeChanges(): ReadonlySet<string> {
    this.compare();
    const { changed } = this;
    this.changed = new Set();
    return changed;
  }

  /** Returns the record as JSON, or null when it has not changed since the last call. */
  takeRecord(): string | null {
    this.compare();
    if (this.isStored) return null;
    this.isStored = true;
    return `{${[...this.texts].map(([name, text]) => `${JSON.stringify(name)}:${text}`).join()}}`;
  }

  /** Records the current day. Returns true when it is a later one than at the last request. */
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

  /** Returns the sections accessed since the last call. */
  private usedSections(): string[] {
    const names = [...this.used].filter((name) => name !== TIME && name !== DAY);
    this.used.clear();
    return names;
  }
}

/**
 * Declares a feature's section of the record. Fields that an older record lacks get their defaults from `fresh`.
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
