import { guard, type Timer } from '#engine';
import { Consts } from '#shell/launch/Consts';

/** Length of one fixed step, in seconds of game time. */
export const STEP = Consts.FRAME_TIME;

interface Pending extends Timer {
  due: number;
  order: number;
  work: () => void;
  live: boolean;
}

/**
 * Battle time, counted in fixed steps. Every delay that affects the outcome runs here, so that the same shots give the
 * same battle at any frame rate and game speed.
 */
class BattleClock {
  /** Fixed steps since the battle was cleared. */
  step = 0;

  private pending: Pending[] = [];
  private made = 0;

  get isIdle(): boolean {
    return !this.pending.some(({ live }) => live);
  }

  /**
   * Runs `work` once after `seconds` of game time, at the next step at the earliest. Clearing the battle cancels it.
   */
  after(seconds: number, work: () => void): Timer {
    const timer: Pending = {
      due: this.step + Math.max(1, Math.round(seconds / STEP)),
      order: this.made++,
      work,
      live: true,
      dispose: () => {
        timer.live = false;
      },
    };
    this.pending.push(timer);
    return timer;
  }

  /** Called once at the start of every fixed step. */
  advance(): void {
    this.step++;
    if (this.pending.length === 0) return;
    const due = this.pending.filter((timer) => timer.due <= this.step);
    if (due.length === 0) return;
    this.pending = this.pending.filter((timer) => timer.due > this.step);
    due.sort((a, b) => a.due - b.due || a.order - b.order);
    for (const timer of due) if (timer.live) guard(() => 'battle timer', timer.work);
  }

  clear(): void {
    for (const timer of this.pending) timer.live = false;
    this.pending = [];
    this.step = 0;
  }
}

export const battleClock = new BattleClock();
