import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';

/** Over which time something is counted: since midnight, since Monday's midnight, or ever. */
export type Span = 'day' | 'week' | 'ever';

type Counts = Record<string, number>;

/** Whoever is here has logged in. */
const begun = (): Counts => ({ [ETaskCount.logins]: 1 });

const own = section('counts', (player) => ({
  day: begun(),
  week: begun(),
  ever: begun(),
  /** When the present week began. */
  monday: weekOf(player.now),
}));

type Measure = (player: Player, aux: readonly number[]) => number;

/** Counts that are a state, not a sum: how high a level is, how many heroes have come so far. */
const measures = new Map<ETaskCount, Measure>();

/** A feature that knows a count by itself says so once: `measure(ETaskCount.playerLevel, playerLevel)`. */
export function measure(kind: ETaskCount, how: Measure): void {
  measures.set(kind, how);
}

/** Something that tasks ask for was done; `detail` tells kinds of it apart. */
export function count(player: Player, kind: ETaskCount, times = 1, detail?: number): void {
  if (times <= 0) return;
  const { day, week, ever } = own(player);
  for (const counts of [day, week, ever]) {
    for (const key of detail === undefined ? [kind] : [kind, `${kind}/${detail}`]) {
      counts[key] = (counts[key] ?? 0) + times;
    }
  }
}

/** How often it was done; with `aux` only those kinds of it. */
export function counted(player: Player, kind: ETaskCount, span: Span, aux: readonly number[] = []): number {
  const measured = measures.get(kind);
  if (measured) return measured(player, aux);
  const counts = own(player)[span];
  const keys = aux.length > 0 ? aux.map((detail) => `${kind}/${detail}`) : [kind];
  return keys.reduce((sum, key) => sum + (counts[key] ?? 0), 0);
}

/** The Monday's midnight that began the week of a moment, in the time zone of the machine. */
export function weekOf(seconds: number): number {
  const day = new Date(seconds * 1000);
  day.setDate(day.getDate() - ((day.getDay() + 6) % 7));
  return day.setHours(0, 0, 0, 0) / 1000;
}

/** What the player has done, for all tasks. */
export const counts: Feature = {
  newDay(player) {
    const state = own(player);
    state.day = {};
    const monday = weekOf(player.now);
    if (monday > state.monday) Object.assign(state, { monday, week: {} });
    count(player, ETaskCount.logins);
  },
};
