import { HOUR, MINUTE, WEEK } from '#shell/rules/durations';

/** A reading of the machine's clock, and the lead of the game's time over it. In seconds. */
export interface Reading {
  clock: number;
  lead: number;
}

/**
 * The game's time. It follows the machine's clock, but never runs back, so that no stored time lies in the future.
 *
 * When the clock is set back, the time goes on from where it was, with a lead over the clock. When the clock is set
 * forward, the lead shrinks by as much. What is left of it is made up for at half speed until midnight and the day of the
 * week are right again; whole weeks remain.
 */
export class GameTime {
  /** The uptime at the last reading. */
  private readAt: number;

  /** The functions return seconds. `last` is the last reading before a restart. */
  constructor(
    private readonly clock: () => number,
    private readonly uptime: () => number,
    private last: Reading,
  ) {
    // While the server was off, as much time passed as the clock says, unless the clock was probably set forward: it has
    // almost caught up with the game's time, or moved by more than eight weeks.
    const moved = Math.max(0, clock() - last.clock);
    const wasSet = moved > Math.min(last.lead - HOUR, 8 * WEEK);
    this.readAt = uptime() - (wasSet ? 0 : moved);
  }

  /** Returns the same object until the time has moved on. */
  read(): Reading {
    const clock = this.clock();
    const uptime = this.uptime();
    const moved = clock - this.last.clock;
    const difference = Math.round(moved - (uptime - this.readAt));
    // Smaller steps are corrections by a time service, or inaccuracies of the uptime.
    const step = Math.abs(difference) < MINUTE ? 0 : difference;
    // After a small correction, the time stands still until the clock has caught up.
    if (step === 0 && moved <= 0) return this.last;
    if (step < 0) warn(clock - step, clock);

    const lead = Math.max(0, this.last.lead - step);
    this.last = { clock, lead: lead - Math.min(excess(lead), (moved - step) / 2) };
    this.readAt = uptime;
    return this.last;
  }
}

/** The part of a lead beyond whole weeks. */
function excess(lead: number): number {
  const beyond = lead % WEEK;
  return beyond > WEEK - MINUTE ? 0 : beyond;
}

function warn(before: number, after: number): void {
  const [from, to] = [before, after].map((seconds) => new Date(seconds * 1000).toLocaleString());
  const effect = "The game's time goes on, at half speed until midnight and the day of the week are right again.";
  console.warn(`The machine's clock was set back from ${from} to ${to}. ${effect}`);
}
