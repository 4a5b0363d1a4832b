import { report } from '#engine';
import type { Disposable } from './Disposable.ts';

// biome-ignore lint/suspicious/noExplicitAny: an event carries whatever its sender and its listeners agree on.
export type EventCallback = (...args: any[]) => void;

interface Entry {
  readonly callback: EventCallback;
  readonly target: unknown;
  readonly once: boolean;
  live: boolean;
}

/**
 * Listeners by event name; the most recently registered runs first. A listener that fails is reported and the others
 * run all the same.
 */
export class EventManager {
  private readonly lists = new Map<string, readonly Entry[]>();

  /** The same callback with the same target counts once. */
  on(name: string, callback: EventCallback, target?: unknown): Disposable {
    return this.add(name, callback, target, false);
  }

  /** Like `on`, for the next emit alone. */
  onOnce(name: string, callback: EventCallback, target?: unknown): Disposable {
    return this.add(name, callback, target, true);
  }

  /** With a callback and a target, takes off that listener; with either missing, every listener of the name. */
  off(name: string, callback?: EventCallback, target?: unknown): void {
    if (callback && target) this.remove(name, (entry) => entry.callback === callback && entry.target === target);
    else this.remove(name, () => true);
  }

  offTarget(target: unknown): void {
    for (const name of this.lists.keys()) this.remove(name, (entry) => entry.target === target);
  }

  /** Reaches the listeners of this moment, without those that an earlier one takes off. */
  emit(name: string, ...args: unknown[]): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (let i = list.length - 1; i >= 0; i--) {
      const entry = list[i] as Entry;
      if (!entry.live) continue;
      if (entry.once) this.remove(name, (other) => other === entry);
      try {
        entry.callback.apply(entry.target, args);
      } catch (error) {
        report(`listener of ${name}`, error);
      }
    }
  }

  clear(): void {
    for (const name of [...this.lists.keys()]) this.off(name);
  }

  /** How many listeners there are, for tests that look for what stays behind. */
  get count(): number {
    let sum = 0;
    for (const list of this.lists.values()) sum += list.length;
    return sum;
  }

  private add(name: string, callback: EventCallback, target: unknown, once: boolean): Disposable {
    const list = this.lists.get(name) ?? [];
    const same = (entry: Entry): boolean => entry.callback === callback && entry.target === target;
    if (!list.some(same)) this.lists.set(name, [...list, { callback, target, once, live: true }]);
    return { dispose: () => this.remove(name, same) };
  }

  private remove(name: string, matches: (entry: Entry) => boolean): void {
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
export const eventer = new EventManager();
