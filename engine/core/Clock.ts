export interface TimeSource {
  /** Milliseconds since 1970. */
  now(): number;
  /** Milliseconds since some fixed moment; never goes back. */
  uptime(): number;
}

const machine: TimeSource = {
  now: () => Date.now(),
  uptime: () => performance.now(),
};

/** The only way to the machine's clock. A test puts a source of its own here and jumps a day. */
class Clock implements TimeSource {
  source: TimeSource = machine;

  now(): number {
    return this.source.now();
  }

  uptime(): number {
    return this.source.uptime();
  }

  /** Back to the machine's own clock. */
  reset(): void {
    this.source = machine;
  }
}

export const clock = new Clock();

/** Time that moves only when told to. */
export class ManualTime implements TimeSource {
  private elapsed = 0;

  constructor(private readonly start: number) {}

  now(): number {
    return this.start + this.elapsed;
  }

  uptime(): number {
    return this.elapsed;
  }

  advance(milliseconds: number): void {
    this.elapsed += milliseconds;
  }
}
