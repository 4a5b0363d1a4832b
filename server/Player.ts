import type { game, Init } from '#proto';
import type { World } from './World.ts';

type Sections = Record<string, object>;

/** A player's record: one section for each feature that keeps something. Requests change it in place. */
export class Player {
  /** Server seconds of the request that is being answered. */
  now: number;

  /** What goes out with the reply of this request and never again. */
  once: Init<game.BaseData> = {};

  private readonly sections: Sections;
  /** Sections that have their present shape. */
  private readonly shaped = new Set<string>();
  /** What the client was last told, by the field of the reply. */
  private told = new Map<string, string>();

  constructor(
    readonly id: number,
    private saved: string,
    readonly world: World,
  ) {
    this.now = world.now();
    this.sections = JSON.parse(saved);
  }

  section<State extends object>(name: string, fresh: (player: Player) => State): State {
    if (!this.shaped.has(name)) {
      this.shaped.add(name);
      this.sections[name] = { ...fresh(this), ...this.sections[name] };
    }
    return this.sections[name] as State;
  }

  /** The record as it is to be stored; nothing when it has not changed since the last time. */
  changes(): string | null {
    const text = JSON.stringify(this.sections);
    if (text === this.saved) return null;
    this.saved = text;
    return text;
  }

  /** Takes note of the day; true when it has begun since the last request. */
  entersNewDay(): boolean {
    const calendar = own(this);
    const today = new Date(this.now * 1000).setHours(0, 0, 0, 0) / 1000;
    const isNew = calendar.day > 0 && calendar.day < today;
    calendar.day = Math.max(calendar.day, today);
    return isNew;
  }

  /** Those parts of the state that the client does not know yet. */
  news(state: Init<game.BaseData>): Init<game.BaseData> {
    const news: Record<string, unknown> = {};
    for (const [field, value] of Object.entries(state)) {
      const text = JSON.stringify(value);
      if (this.told.get(field) !== text) news[field] = value;
      this.told.set(field, text);
    }
    return news;
  }

  /** For a client that holds nothing: the reply will tell it everything. */
  forgetTold(): void {
    this.told.clear();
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
