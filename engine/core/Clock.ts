export interface TimeSource {
  /** Milliseconds since 1970. */
  now(): number;
  /** Milliseconds since an arbitrary moment; monotonic. */
  uptime(): number;
}

const machine: TimeSource = {
  now: () => Date.now(),
  uptime: () => performance.now(),
};

/** The only access to the system clock. Tests replace `source` to control time. */
class Clock implements TimeSource {
  source: TimeSource = machine;

  now(): number {
    return this.source.now();
  }

  uptime(): number {
    return this.source.uptime();
  }

  /** Restores the system clock as the source. */
  reset(): void {
    this.source = machine;
  }
}

export const clock = new Clock();

/** A time source that advances only when `advance` is called. */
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
