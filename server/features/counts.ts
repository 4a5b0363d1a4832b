import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';

/** The period of a counter: since midnight, since the start of Monday, or all time. */
export type Span = 'day' | 'week' | 'ever';

type Counts = Record<string, number>;

/** A new record starts with one login. */
const begun = (): Counts => ({ [ETaskCount.logins]: 1 });

const own = section('counts', (player) => ({
  day: begun(),
  week: begun(),
  ever: begun(),
  /** The start of the current week, in server seconds. */
  monday: weekOf(player.now),
}));

type Measure = (player: Player, aux: readonly number[]) => number;

/** Task counters that are read from current state, such as a level, instead of being summed up. */
const measures = new Map<ETaskCount, Measure>();

/** Registers a counter that is read from state: `measure(ETaskCount.playerLevel, playerLevel)`. */
export function measure(kind: ETaskCount, how: Measure): void {
  measures.set(kind, how);
}

/** Adds to a task counter; `detail` also adds to that sub-counter. */
export function count(player: Player, kind: ETaskCount, times = 1, detail?: number): void {
  if (times <= 0) return;
  const { day, week, ever } = own(player);
  for (const counts of [day, week, ever]) {
    for (const key of detail === undefined ? [kind] : [kind, `${kind}/${detail}`]) {
      counts[key] = (counts[key] ?? 0) + times;
    }
  }
}

/** Returns a counter's value; with `aux`, the sum of those sub-counters. */
export function counted(player: Player, kind: ETaskCount, span: Span, aux: readonly number[] = []): number {
  const measured = measures.get(kind);
  if (measured) return measured(player, aux);
  const counts = own(player)[span];
  const keys = aux.length > 0 ? aux.map((detail) => `${kind}/${detail}`) : [kind];
  return keys.reduce((sum, key) => sum + (counts[key] ?? 0), 0);
}

/** The start of the week (Monday, 0:00) that contains a time, in the time zone of the machine. */
export function weekOf(seconds: number): number {
  const day = new Date(seconds * 1000);
  day.setDate(day.getDate() - ((day.getDay() + 6) % 7));
  return day.setHours(0, 0, 0, 0) / 1000;
}

/** The counters on which all tasks depend. */
export const counts: Feature = {
  newDay(player) {
    const state = own(player);
    state.day = {};
    const monday = weekOf(player.now);
    if (monday > state.monday) Object.assign(state, { monday, week: {} });
    count(player, ETaskCount.logins);
  },
};
