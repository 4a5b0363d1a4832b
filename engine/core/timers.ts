import { clock } from './Clock.ts';
import { guard } from './report.ts';

export interface Timer {
  dispose(): void;
}

/** `late`: seconds since the timer was due. */
type TimedWork = (late: number) => void;

interface Pending extends Timer {
  due: number;
  readonly order: number;
  readonly work: TimedWork;
  readonly target: unknown;
  live: boolean;
}

/** Timers that fire within a frame, the earliest first. No system timer is used, so delays may be arbitrarily long. */
class TimerQueue {
  private pending: Pending[] = [];
  private made = 0;

  constructor(private readonly time: () => number) {}

  add(seconds: number, work: TimedWork, target?: unknown): Timer {
    const timer: Pending = {
      due: this.time() + Math.max(0, seconds),
      order: this.made++,
      work,
      target,
      live: true,
      dispose: () => {
        timer.live = false;
      },
    };
    this.pending.push(timer);
    return timer;
  }

  fire(): void {
    const now = this.time();
    const newest = this.made;
    if (!this.pending.some((timer) => timer.due <= now)) return;
    const due = this.pending.filter((timer) => timer.due <= now && timer.order < newest);
    due.sort((a, b) => a.due - b.due || a.order - b.order);
    for (const timer of due) {
      const isWanted = timer.live && (timer.target as { isValid?: boolean } | undefined)?.isValid !== false;
      timer.live = false;
      if (!isWanted) continue;
      guard(
        () => 'timer',
        () => timer.work(now - timer.due),
      );
    }
    this.pending = this.pending.filter((timer) => timer.live);
  }

  clear(): void {
    for (const timer of this.pending) timer.live = false;
    this.pending = [];
  }

  get count(): number {
    let sum = 0;
    for (const timer of this.pending) if (timer.live) sum++;
    return sum;
  }
}

let frameTime = 0;
const byFrames = new TimerQueue(() => frameTime);
const byClock = new TimerQueue(() => clock.uptime() / 1000);

export const timers = {
  /**
   * Fires once after so many seconds of frame time, which pauses while the page is hidden. Ends with a destroyed
   * `target`.
   */
  after: (seconds: number, work: TimedWork, target?: unknown): Timer => byFrames.add(seconds, work, target),

  /** Fires once, in the first frame after so many seconds of clock time. The delay may be weeks. */
  afterReal: (seconds: number, work: TimedWork, target?: unknown): Timer => byClock.add(seconds, work, target),

  /** Called by the director. */
  advance(dt: number): void {
    frameTime += dt;
    byFrames.fire();
    byClock.fire();
  },

  clear(): void {
    byFrames.clear();
    byClock.clear();
  },

  get count(): number {
    return byFrames.count + byClock.count;
  },
};
