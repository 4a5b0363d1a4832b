import { director } from './director.ts';
import type { Node } from './Node.ts';
import { guard } from './report.ts';
import { type Timer, timers } from './timers.ts';

// biome-ignore lint/suspicious/noExplicitAny: components are made without arguments; abstract bases are looked up too.
export type ComponentClass<T extends Component = Component> = (abstract new (...args: any[]) => T) & { name: string };

/**
 * Gives a node behaviour. The lifecycle hooks run in this order: `onLoad` once, when the node is first active in the
 * tree; `onEnable` each time it becomes active; `start` once, before the first `update`; `update` and `lateUpdate`
 * every frame; `onDisable` each time it stops being active; `onDestroy` at the end, if it was ever loaded. Within a
 * subtree that becomes active every `onLoad` runs before the first `onEnable`, parents before children.
 */
export abstract class Component {
  /** The owning node; set before any lifecycle hook runs. */
  readonly node!: Node;
  /** The settings it was created with. Copying the node copies the fields with these names. */
  _given: object | undefined = undefined;
  /** Set by `Node.hold`: suspends updates and the component's own animation. */
  _held = false;

  // `#` fields, because a subclass may declare fields of the same names.
  #enabled = true;
  #loaded = false;
  #running = false;
  #started = false;
  #destroyed = false;
  readonly #schedules = new Map<() => void, Timer>();

  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  /** `dt`: seconds since the last frame. */
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;
  /** Called on a copy, to take over state of the source that the settings do not cover. */
  copyFrom?(source: this): void;

  get enabled(): boolean {
    return this.#enabled;
  }

  set enabled(value: boolean) {
    this.#enabled = value;
    if (value && this.node?.activeInTree) this._enable();
    else if (!value) this._disable();
  }

  get isValid(): boolean {
    return !this.#destroyed;
  }

  /**
   * Calls `work` every `interval` seconds after `delay`; `times` 0 repeats forever. A function is scheduled only once.
   */
  schedule(work: () => void, interval = 0, times = 0, delay = interval): void {
    this.unschedule(work);
    let left = times;
    const run = (late: number): void => {
      if (times > 0 && --left === 0) this.unschedule(work);
      else this.#schedules.set(work, timers.after(interval - late, run, this));
      work.call(this);
    };
    this.#schedules.set(work, timers.after(delay, run, this));
  }

  scheduleOnce(work: () => void, delay = 0): void {
    this.schedule(work, 0, 1, delay);
  }

  unschedule(work: () => void): void {
    this.#schedules.get(work)?.dispose();
    this.#schedules.delete(work);
  }

  unscheduleAll(): void {
    for (const timer of this.#schedules.values()) timer.dispose();
    this.#schedules.clear();
  }

  /** Removes this component from its node. */
  destroy(): void {
    if (this.#destroyed) return;
    this.node._forget(this);
    this._destroy();
  }

  /** Called by the node when it enters the active tree. */
  _load(): void {
    if (this.#loaded || this.#destroyed) return;
    this.#loaded = true;
    if (this.onLoad) this.#attempt('onLoad', () => this.onLoad?.());
  }

  _enable(): void {
    if (this.#running || !this.#enabled || this.#destroyed) return;
    this._load();
    this.#running = true;
    director._join(this);
    if (this.onEnable) this.#attempt('onEnable', () => this.onEnable?.());
  }

  _disable(): void {
    if (!this.#running) return;
    this.#running = false;
    director._leave(this);
    if (this.onDisable) this.#attempt('onDisable', () => this.onDisable?.());
  }

  _start(): void {
    if (this.#started || !this.#running) return;
    this.#started = true;
    if (this.start) this.#attempt('start', () => this.start?.());
  }

  _destroy(): void {
    if (this.#destroyed) return;
    this._disable();
    this.#destroyed = true;
    this.unscheduleAll();
    if (this.#loaded && this.onDestroy) this.#attempt('onDestroy', () => this.onDestroy?.());
  }

  #attempt(step: string, work: () => void): void {
    guard(() => `${this.node.path} ${this.constructor.name}.${step}`, work);
  }
}
