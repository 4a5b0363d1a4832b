import { report } from '#engine';
import type { MessageName } from '#proto';
import type { Disposable } from './Disposable.ts';
import type { GameEvents } from './GameEvent.ts';
import type { ServerEvents } from './ServerConst.ts';

/** Every event of the program-wide bus with its arguments. */
export type Events = GameEvents & ServerEvents & { [message: MessageName]: [message: object, field?: string] };

export type EventName = keyof Events;

/** Name of an event that can be sent with these arguments. */
export type EventTaking<Args> = { [Name in EventName]: Args extends Events[Name] ? Name : never }[EventName];

/** Events by name, each with the list of its arguments. */
type EventMap<Self> = { [Name in keyof Self]: unknown[] };

export type Listener<Of extends EventMap<Of>, Name extends keyof Of> = (...args: Of[Name]) => void;

type EventCallback = (...args: never) => void;

interface Entry {
  readonly callback: EventCallback;
  readonly target: unknown;
  readonly once: boolean;
  live: boolean;
}

/**
 * Listeners by event name; the most recently registered runs first. A listener that throws is reported and does not
 * stop the others.
 */
export class EventManager<Of extends EventMap<Of>> {
  private readonly lists = new Map<keyof Of, readonly Entry[]>();

  /** Registering the same callback and target again has no effect. */
  on<Name extends keyof Of>(name: Name, callback: Listener<Of, Name>, target?: unknown): Disposable {
    return this.add(name, callback, target, false);
  }

  /** Like `on`, but the listener is removed after its first call. */
  onOnce<Name extends keyof Of>(name: Name, callback: Listener<Of, Name>, target?: unknown): Disposable {
    return this.add(name, callback, target, true);
  }

  /** With a callback and a target, removes that listener; with either missing, removes every listener of the event. */
  off(name: keyof Of, callback?: EventCallback, target?: unknown): void {
    if (callback && target) this.remove(name, (entry) => entry.callback === callback && entry.target === target);
    else this.remove(name, () => true);
  }

  offTarget(target: unknown): void {
    for (const name of this.lists.keys()) this.remove(name, (entry) => entry.target === target);
  }

  /** Calls the listeners registered at this moment, except those that an earlier listener removes. */
  emit<Name extends keyof Of>(name: Name, ...args: Of[Name]): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (let i = list.length - 1; i >= 0; i--) {
      const entry = list[i] as Entry;
      if (!entry.live) continue;
      if (entry.once) this.remove(name, (other) => other === entry);
      try {
        entry.callback.apply(entry.target, args as never);
      } catch (error) {
        report(`listener of ${String(name)}`, error);
      }
    }
  }

  clear(): void {
    for (const name of [...this.lists.keys()]) this.off(name);
  }

  /** Number of listeners, for leak tests. */
  get count(): number {
    let sum = 0;
    for (const list of this.lists.values()) sum += list.length;
    return sum;
  }

  private add(name: keyof Of, callback: EventCallback, target: unknown, once: boolean): Disposable {
    const list = this.lists.get(name) ?? [];
    const same = (entry: Entry): boolean => entry.callback === callback && entry.target === target;
    if (!list.some(same)) this.lists.set(name, [...list, { callback, target, once, live: true }]);
    return { dispose: () => this.remove(name, same) };
  }

  private remove(name: keyof Of, matches: (entry: Entry) => boolean): void {
    const rest = this.lists.get(name)?.filter((entry) => {
      if (!matches(entry)) return true;
      entry.live = false;
      return false;
    });
    if (rest?.length) this.lists.set(name, rest);
    else this.lists.delete(name);
  }
}

/** The program-wide bus: names from `GameEvent` and `ServerConst`, and full message names such as "game.UserInfo". */
export const eventer = new EventManager<Events>();
