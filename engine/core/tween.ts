/*
 * Animates object fields with trees of steps that are advanced once per frame. The builder methods
 * of a tween append steps to its sequence; `start` rewinds that sequence and enters the tween in
 * the shared `active` list. `tweens.advance` then hands each frame's `dt` down the tree. A
 * finished step returns the time it did not use, and the next step begins with it in the same
 * frame, so a chain does not drift with the frame rate.
 */
import { Easing } from '@tweenjs/tween.js';
import { guard } from './report.ts';

const easings = {
  linear: Easing.Linear.None,
  quadIn: Easing.Quadratic.In,
  quadOut: Easing.Quadratic.Out,
  quadInOut: Easing.Quadratic.InOut,
  cubicIn: Easing.Cubic.In,
  cubicOut: Easing.Cubic.Out,
  cubicInOut: Easing.Cubic.InOut,
  quintIn: Easing.Quintic.In,
  quintOut: Easing.Quintic.Out,
  sineOut: Easing.Sinusoidal.Out,
  sineInOut: Easing.Sinusoidal.InOut,
  backOut: Easing.Back.Out,
  backInOut: Easing.Back.InOut,
  elasticOut: Easing.Elastic.Out,
  bounceOut: Easing.Bounce.Out,
} as const;

export type EasingName = keyof typeof easings;

export interface MoveOptions {
  easing?: EasingName;
  /** Called after each change with the elapsed fraction of the duration, 0 to 1. */
  onUpdate?: (ratio: number) => void;
}

/**
 * Keeps the keys whose values are numbers, so naming another field is a compile error.
 */
type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

/** One step of a tween. `advance` returns -1 while the step runs, and the unused time once it has finished. */
interface Step {
  reset(): void;
  advance(target: object, dt: number): number;
}

class Move implements Step {
  private passed = 0;
  private from: number[] | null = null;
  private to: number[] = [];

  constructor(
    private readonly seconds: number,
    private readonly values: Record<string, number>,
    private readonly relative: boolean,
    private readonly options: MoveOptions,
  ) {}

  reset(): void {
    this.passed = 0;
    this.from = null;
  }

  /**
   * Example: `by(0.5, { x: 10 })` from x = 5 aims at 15. A frame of 0.3 gives ratio 0.6 and x =
   * 11; a second one brings `passed` to 0.6, sets x = 15 and returns the spare 0.1.
   */
  advance(target: object, dt: number): number {
    const fields = target as Record<string, number>;
    const keys = Object.keys(this.values);
    // Start values are read on the first advance, not when the step is built, so the move
    // continues from wherever earlier steps left the target.
    if (!this.from) {
      this.from = keys.map((key) => fields[key] ?? 0);
      this.to = keys.map((key, i) => (this.values[key] ?? 0) + (this.relative ? (this.from?.[i] ?? 0) : 0));
    }
    this.passed += dt;
    // A duration of zero finishes at once and avoids dividing by zero.
    const ratio = this.seconds > 0 ? Math.min(1, this.passed / this.seconds) : 1;
    const eased = ratio === 1 ? 1 : easings[this.options.easing ?? 'linear'](ratio);
    for (let i = 0; i < keys.length; i++) {
      const from = this.from[i] as number;
      const to = this.to[i] as number;
      // The last frame writes the end value itself, so neither rounding nor the easing curve can
      // leave the field slightly off.
      fields[keys[i] as string] = ratio === 1 ? to : from + (to - from) * eased;
    }
    this.options.onUpdate?.(ratio);
    return ratio === 1 ? Math.max(0, this.passed - this.seconds) : -1;
  }
}

class Wait implements Step {
  private passed = 0;
  constructor(private readonly seconds: number) {}
  reset(): void {
    this.passed = 0;
  }
  advance(_target: object, dt: number): number {
    this.passed += dt;
    // Reaching the duration exactly returns 0, which counts as finished; only negative results
    // mean "still running".
    return this.passed >= this.seconds ? this.passed - this.seconds : -1;
  }
}

class Call implements Step {
  constructor(private readonly work: () => void) {}
  reset(): void {}
  advance(_target: object, dt: number): number {
    this.work();
    // A call takes no time, so the whole `dt` passes to the next step.
    return dt;
  }
}

class Sequence implements Step {
  private at = 0;
  /** Counts resets, to notice a step that restarts its own sequence. */
  private runs = 0;
  constructor(readonly steps: Step[]) {}
  reset(): void {
    this.at = 0;
    this.runs++;
    for (const step of this.steps) step.reset();
  }
  advance(target: object, dt: number): number {
    const { runs } = this;
    let left = dt;
    while (this.at < this.steps.length) {
      left = (this.steps[this.at] as Step).advance(target, left);
      // If a callback restarted this sequence, `at` is already back at 0. Going on would increment
      // it and skip the first step, and returning a finished result would end the tween that was
      // just started.
      if (left < 0 || runs !== this.runs) return -1;
      this.at++;
    }
    return left;
  }
}

class Parallel implements Step {
  /**
   * Per part: -1 while it runs, then the time since it finished.
   */
  private readonly left: number[];
  constructor(private readonly parts: { target: object | null; step: Step }[]) {
    this.left = parts.map(() => -1);
  }
  reset(): void {
    this.left.fill(-1);
    for (const part of this.parts) part.step.reset();
  }
  advance(target: object, dt: number): number {
    let least = Number.POSITIVE_INFINITY;
    this.parts.forEach((part, i) => {
      const before = this.left[i] as number;
      // A finished part is not advanced again; its spare time grows instead. The minimum is thus
      // -1 until the last part ends, then that part's spare time. With parts of 0.2 and 0.5 and
      // frames of 0.3, the first frame gives 0.1 and -1, the second 0.4 and 0.1, so 0.1 is passed
      // on.
      const now = before < 0 ? part.step.advance(part.target ?? target, dt) : before + dt;
      this.left[i] = now;
      least = Math.min(least, now);
    });
    // Without parts `least` would still be infinite, so the time is passed through.
    return this.parts.length === 0 ? dt : least;
  }
}

class Repeat implements Step {
  private done = 0;
  constructor(
    private readonly step: Step,
    private readonly times: number,
  ) {}
  reset(): void {
    this.done = 0;
    this.step.reset();
  }
  advance(target: object, dt: number): number {
    let left = dt;
    while (this.done < this.times) {
      const before = left;
      left = this.step.advance(target, left);
      if (left < 0) return -1;
      this.done++;
      // The reset makes moves read their start values again, so a relative move accumulates: `by`
      // 10 repeated three times ends 30 further on.
      this.step.reset();
      if (left === before && this.times === Number.POSITIVE_INFINITY) return -1; // an endless loop of zero duration runs once per frame
    }
    return left;
  }
}

/** A sequence of changes to one object. It does not run before `start`. */
export class Tween<T extends object> {
  private readonly sequence = new Sequence([]);
  private running = false;
  paused = false;

  constructor(readonly target: T) {}

  /** Animates numeric fields of the target to these values. */
  to(seconds: number, values: Numbers<T>, options: MoveOptions = {}): this {
    return this.push(new Move(seconds, values as Record<string, number>, false, options));
  }

  /** Animates numeric fields of the target by these amounts. */
  by(seconds: number, values: Numbers<T>, options: MoveOptions = {}): this {
    return this.push(new Move(seconds, values as Record<string, number>, true, options));
  }

  delay(seconds: number): this {
    return this.push(new Wait(seconds));
  }

  call(work: () => void): this {
    return this.push(new Call(work));
  }

  set(values: Partial<T>): this {
    return this.call(() => Object.assign(this.target, values));
  }

  /** Runs tweens in parallel, each on its own target, and continues when all have finished. */
  parallel(...chains: Tween<object>[]): this {
    // Only the target and the steps of a chain are used. The chains need no `start`, and their own
    // `paused` and `stop` have no effect here.
    return this.push(new Parallel(chains.map((chain) => ({ target: chain.target, step: chain.sequence }))));
  }

  /** Repeats all steps added so far, `times` times in total. */
  repeat(times: number): this {
    // Moves the existing steps into an inner sequence and leaves the outer one empty. Steps added
    // afterwards follow the loop: a, b, `repeat(2)`, c runs a, b, a, b, c.
    const steps = this.sequence.steps.splice(0);
    return this.push(new Repeat(new Sequence(steps), times));
  }

  forever(): this {
    return this.repeat(Number.POSITIVE_INFINITY);
  }

  start(): this {
    // Rewinding first means that `start` on a running tween begins again from its first step.
    this.sequence.reset();
    this.running = true;
    tweens.add(this as unknown as Tween<object>);
    return this;
  }

  stop(): void {
    this.running = false;
  }

  get isRunning(): boolean {
    return this.running;
  }

  /** Called once a frame while it runs. */
  _advance(dt: number): void {
    // Checked before advancing, so no step writes to a destroyed target.
    if ((this.target as { isValid?: boolean }).isValid === false) this.running = false;
    if (!this.running || this.paused) return;
    guard(
      () => 'tween',
      () => {
        try {
          if (this.sequence.advance(this.target, dt) >= 0) this.running = false;
        } catch (error) {
          // Ends the tween before the error reaches `guard`; otherwise the failing step would run
          // and be reported again in the next frame.
          this.running = false;
          throw error;
        }
      },
    );
  }

  private push(step: Step): this {
    this.sequence.steps.push(step);
    return this;
  }
}

export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

let active: Tween<object>[] = [];

export const tweens = {
  add(one: Tween<object>): void {
    // A restarted tween may still be listed; a second entry would advance it twice per frame.
    if (!active.includes(one)) active.push(one);
  },

  /** Stops all tweens of `target` without calling their callbacks. */
  stopTarget(target: object): void {
    for (const one of active) if (one.target === target) one.stop();
  },

  /** Pauses the running tweens, except on targets for which `goesOn` is true. Returns a function that resumes them. */
  pauseAll(goesOn: (target: object) => boolean = () => false): () => void {
    // Tweens that are already paused are left out, so resuming does not wake those that were
    // paused separately.
    const held = active.filter((one) => one.isRunning && !one.paused && !goesOn(one.target));
    for (const one of held) one.paused = true;
    return () => {
      for (const one of held) one.paused = false;
    };
  },

  advance(dt: number): void {
    // Iterates over a copy because callbacks may start tweens; those get their first advance in
    // the next frame.
    for (const one of [...active]) one._advance(dt);
    active = active.filter((one) => one.isRunning);
  },

  clear(): void {
    // Stopping each tween matters when a callback clears the list during `advance`, whose copy
    // still holds them.
    for (const one of active) one.stop();
    active = [];
  },

  get count(): number {
    // Stopped tweens stay listed until the next `advance`, hence the filter.
    return active.filter((one) => one.isRunning).length;
  },
};
