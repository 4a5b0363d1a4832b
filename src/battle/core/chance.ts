/**
 * The random source for everything that affects a battle's outcome: element triggers, landings, targets. It is seeded,
 * so that a battle can be replayed. Purely visual randomness uses `Math.random` instead.
 */
class Chance {
  private state = 1;

  seed(value: number): void {
    this.state = value >>> 0;
  }

  /** The next number in [0, 1). */
  roll(): number {
    this.state = (this.state + 0x6d2b79f5) >>> 0;
    let mixed = this.state;
    mixed = Math.imul(mixed ^ (mixed >>> 15), mixed | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 0x1_0000_0000;
  }

  /** A number in [-1, 1). */
  sway(): number {
    return this.roll() * 2 - 1;
  }

  pick<T>(list: readonly T[]): T | null {
    return list[Math.floor(this.roll() * list.length)] ?? null;
  }

  /** Shuffles the list in place. */
  shuffle<T>(list: T[]): T[] {
    for (let i = list.length - 1; i > 0; i--) {
      const other = Math.floor(this.roll() * (i + 1));
      [list[i], list[other]] = [list[other] as T, list[i] as T];
    }
    return list;
  }
}

export const chance = new Chance();
