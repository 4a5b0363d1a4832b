interface Reserve {
  points: number;
  /** The time, in server seconds, since which the next point has been regenerating. */
  since: number;
}

/** A resource that regenerates one point every `seconds()`, up to `most()`. Rewards may exceed that limit. */
export class Refill {
  constructor(
    private readonly most: () => number,
    private readonly seconds: () => number,
  ) {}

  /** Adds the points regenerated until `now`, and returns the total. */
  grow(reserve: Reserve, now: number): number {
    const room = this.most() - reserve.points;
    const grown = Math.min(room, Math.floor((now - reserve.since) / this.seconds()));
    if (grown > 0) {
      reserve.points += grown;
      reserve.since += grown * this.seconds();
    }
    return reserve.points;
  }

  /** Adds points, or takes them when `count` is negative. */
  add(reserve: Reserve, count: number, now: number): void {
    if (this.grow(reserve, now) >= this.most()) reserve.since = now;
    reserve.points += count;
  }

  /** The time at which the reserve is full; in the past when it is full already. */
  fullAt({ points, since }: Reserve): number {
    return since + Math.max(0, this.most() - points) * this.seconds();
  }
}
