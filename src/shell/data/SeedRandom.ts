import { clock } from '#engine/core/Clock';

/** A random stream whose whole state is `seed`, so it can be saved and restored. */
export class SeedRandom {
  seed: number;

  constructor(seed?: number) {
    this.seed = seed ?? clock.now();
  }

  /** The next number in [min, max). */
  range(min = 0, max = 1): number {
    if (Number.isNaN(this.seed)) this.seed = clock.now();
    this.seed = (9301 * this.seed + 49297) % 233280;
    return min + (this.seed / 233280) * ((max || 1) - min);
  }

  random(): number {
    return this.range(0, 1);
  }
}
