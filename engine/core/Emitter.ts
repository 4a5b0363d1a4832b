import { guard } from './report.ts';

// biome-ignore lint/suspicious/noExplicitAny: an event carries whatever its sender and its listeners agree on.
export type Listener = (...args: any[]) => void;

interface Entry {
  readonly listener: Listener;
  readonly target: unknown;
  readonly once: boolean;
  live: boolean;
}

/**
 * Listeners by event name. During an emit, a removed listener is no longer called and an added one waits for the next
 * event.
 */
/** `Events` maps the event types to their arguments; without it, they are not checked. */
export class Emitter<Events extends Record<keyof Events, unknown[]> = Record<string, Parameters<Listener>>> {
  private readonly entries = new Map<string, Entry[]>();

  /** The same listener with the same target is registered only once. Returns a function that removes it. */
  on<Type extends keyof Events & string>(
    type: Type,
    listener: (...args: Events[Type]) => void,
    target?: unknown,
    once = false,
  ): () => void {
    const list = this.entries.get(type) ?? [];
    if (!list.some((entry) => entry.listener === listener && entry.target === target)) {
      this.entries.set(type, [...list, { listener, target, once, live: true }]);
    }
    return () => this.off(type, listener, target);
  }

  off(type: string, listener: Listener, target?: unknown): void {
    this.drop(type, (entry) => entry.listener === listener && entry.target === target);
  }

  offTarget(target: unknown): void {
    for (const type of this.entries.keys()) this.drop(type, (entry) => entry.target === target);
  }

  has(type: string): boolean {
    return this.entries.has(type);
  }

  /** Number of listeners, for leak tests. */
  get count(): number {
    let sum = 0;
    for (const list of this.entries.values()) sum += list.length;
    return sum;
  }

  emit<Type extends keyof Events & string>(type: Type, ...args: Events[Type]): void {
    for (const entry of this.entries.get(type) ?? []) {
      if (!entry.live) continue;
      if (entry.once) this.off(type, entry.listener, entry.target);
      guard(
        () => `listener of ${type}`,
        () => entry.listener.apply(entry.target, args),
      );
    }
  }

  clear(): void {
    for (const list of this.entries.values()) for (const entry of list) entry.live = false;
    this.entries.clear();
  }

  private drop(type: string, matches: (entry: Entry) => boolean): void {
    const list = this.entries.get(type);
    if (!list) return;
    const rest = list.filter((entry) => {
      if (!matches(entry)) return true;
      entry.live = false;
      return false;
    });
    if (rest.length > 0) this.entries.set(type, rest);
    else this.entries.delete(type);
  }
}
