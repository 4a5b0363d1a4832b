import type { game, Init } from '#proto';
import { ActivityJson } from '#shell/tables/ActivityJson';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { dayOf, midnightOf } from '../World.ts';
import { give, type Holder, registerHolder } from './items.ts';
import { isSystemOpen, mustBeUnlocked } from './unlocks.ts';

export const [BALL, WHEEL] = [10001, 10002];
/** An event's id is also its id in the table `SystemUnlock`. */
export const EVENTS = [BALL, WHEEL];

export interface Run {
  /** In days since 1970. */
  firstDay: number;
  /** Start and end, in server seconds. */
  startTime: number;
  endTime: number;
}

/**
 * Returns the run of an event that contains `now`. Runs follow each other without a break, aligned with the date in the
 * table. If that date has a time of day, a run is only announced until that time on its first day.
 */
export function runAt(event: number, now: number): Run {
  const known = runs.get(event);
  if (known && known.from <= now && now < known.endTime) return known;
  const run = findRun(event, now);
  runs.set(event, run);
  return run;
}

/** Cache of each event's current run, which is needed for every part of the event's state. */
const runs = new Map<number, ReturnType<typeof findRun>>();

function findRun(event: number, now: number): Run & { from: number } {
  const { openTime2 = '', duration2 = 7 } = ActivityJson.getData(event) ?? {};
  const opensAt = Date.parse(openTime2) / 1000;
  const anchor = dayOf(opensAt);
  const firstDay = anchor + duration2 * Math.floor((dayOf(now) - anchor) / duration2);
  const from = midnightOf(firstDay);
  const startTime = from + opensAt - midnightOf(anchor);
  return { from, firstDay, startTime, endTime: midnightOf(firstDay + duration2) };
}

// ---- sections that are reset with each run
// ---------------------------------------------------------------------------

interface RunSection {
  event: number;
  isStale(player: Player): boolean;
  reset(player: Player): void;
}
const runSections: RunSection[] = [];

/** A section of the player's record that is reset with every run of an event, after `Feature.onRunEnd`. */
export function runSection<State extends object>(
  event: number,
  name: string,
  fresh: (player: Player) => State,
): (player: Player) => State {
  const begin = (player: Player) => ({ ...fresh(player), firstDay: runAt(event, player.now).firstDay });
  const own = section(name, begin);
  runSections.push({
    event,
    isStale: (player) => own(player).firstDay !== runAt(event, player.now).firstDay,
    reset: (player) => Object.assign(own(player), begin(player)),
  });
  return own;
}

/** By event, the first day of the last run whose starting items the player has received. */
const welcomed = section('events', (): Record<number, number> => ({}));

/** Settles the runs that have ended. Called on the first request of a day. */
export function renewEvents(player: Player): void {
  for (const event of EVENTS) {
    const stale = runSections.filter((each) => each.event === event && each.isStale(player));
    // Every feature settles before any section is reset, because one may read the section of another.
    if (stale.length > 0) for (const feature of player.features) feature.onRunEnd?.(player, event);
    for (const { reset } of stale) reset(player);
  }
}

/**
 * Gives the starting items of the events that are open, once per run. Called after every request, because an event also
 * opens during the day: at its hour, and when the player unlocks it.
 */
export function welcome(player: Player): undefined {
  for (const event of EVENTS) {
    const { firstDay, startTime } = runAt(event, player.now);
    // A later run has begun already when the server has moved to a time zone in which it is still the day before.
    const isWelcomed = (welcomed(player)[event] ?? 0) >= firstDay;
    if (isWelcomed || player.now < startTime || !isSystemOpen(player, event)) continue;
    welcomed(player)[event] = firstDay;
    give(player, ActivityJson.getData(event)?.activityItem ?? []);
  }
}

// ---- parts -----------------------------------------------------------------------------------------------------------

/** The parts (sub-activities) of events. A part's index is the last digit of its entity id. */
const PARTS = ['', 'sign', 'shop', 'task', 'rank', 'progressRwd', 'gift', 'fund', 'danceDraw', 'draw'] as const;
type EventPart = Exclude<(typeof PARTS)[number], ''>;
type PartState<Part extends EventPart> = Init<NonNullable<game.ActivityGroup[Part]>>;

const parts = new Map<number, Map<EventPart, (player: Player) => object>>();

/** Registers a part of an event with the function that returns its client state, except for its id and times. */
export function registerPart<Part extends EventPart>(
  event: number,
  part: Part,
  state: (player: Player) => PartState<Part>,
): void {
  const own = parts.get(event) ?? new Map();
  parts.set(event, own.set(part, state));
}

/** The id by which the client refers to an event or one of its parts. It differs in every run. */
export const entityId = (player: Player, event: number, part: (typeof PARTS)[number] = ''): number =>
  100 * runAt(event, player.today).firstDay + 10 * (event - BALL) + PARTS.indexOf(part);

/** The fields that all parts have: the entity id and the times. */
export function partOf(player: Player, event: number, part: EventPart) {
  const { startTime, endTime } = runAt(event, player.today);
  return { entityId: entityId(player, event, part), startTime, endTime };
}

/** Returns the event of a request's entity id. Refuses the id of a past run, and an event that is not open. */
export function eventOf(player: Player, part: EventPart, id = 0): number {
  const event = EVENTS.find((event) => parts.get(event)?.has(part) && entityId(player, event, part) === id);
  must(event, '活动已结束');
  mustBeOpen(player, event);
  return event;
}

/** Refuses while the event is locked for the player, or only announced (on the morning of its first day). */
export function mustBeOpen(player: Player, event: number): void {
  mustBeUnlocked(player, event);
  must(player.now >= runAt(event, player.now).startTime, '活动尚未开始');
}

// ---- event points, which are items outside the bag
// -------------------------------------------------------------------

const points = new Map<number, (player: Player) => number>();

export function registerPoints(id: number, held: (player: Player) => number, add: Holder['add'] = () => {}): void {
  points.set(id, held);
  registerHolder(id, { held, add });
}

/** The client state of all events with all of their parts. */
export function eventsState(player: Player): Init<game.ActivityMap> {
  const map = EVENTS.map((event) => {
    const { startTime, endTime } = runAt(event, player.today);
    const group = [...(parts.get(event) ?? [])].map(([part, state]) => [
      part,
      { ...partOf(player, event, part), ...state(player) },
    ]);
    return [entityId(player, event), { configId: event, startTime, endTime, group: Object.fromEntries(group) }];
  });
  const items = [...points].map(([id, held]) => [id, held(player)]);
  return { map: Object.fromEntries(map), processItems: { items: Object.fromEntries(items) } };
}
