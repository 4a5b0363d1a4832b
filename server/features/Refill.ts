export interface Reserve {
  points: number;
  /** Server seconds since which the next point grows, while the reserve is not full. */
  since: number;
}

/** What grows back by itself: a point every `seconds()`, up to `most()`. What is given may exceed that. */
export class Refill {
  constructor(
    private readonly most: () => number,
    private readonly seconds: () => number,
  ) {}

  /** Brings the reserve up to `now` and gives its points. */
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

  /** Lies in the past for a full reserve. */
  fullAt({ points, since }: Reserve): number {
    return since + Math.max(0, this.most() - points) * this.seconds();
  }
}
