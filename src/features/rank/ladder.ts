import type { Point } from '#engine';

/** Positions of the first five seats. Terraces without a podium start at the fourth. */
const FIRST: readonly Point[] = [
  { x: 0, y: 586 },
  { x: -244, y: 290 },
  { x: 264, y: 290 },
  { x: -145, y: -80 },
  { x: 145, y: -220 },
];
export const BELOW_PODIUM = 3;
const STEP = 170;
const ASIDE = 145;

/** The shortest platform: its height, the seats that fit on it and its lower end; and the step by which it grows. */
const PLATFORM = { height: 350, seats: 7, end: -380, tile: 87.5 };
/** Distance between the pillars along a wall. */
const PILLARS = 500;

/** Geometry of a terrace of the ranked ladder, relative to its upper edge. */
export const ladder = {
  seat(index: number): Point {
    const first = FIRST[index];
    if (first) return first;
    const last = FIRST.length - 1;
    return { x: index % 2 ? -ASIDE : ASIDE, y: (FIRST[last]?.y ?? 0) - STEP * (index - last) };
  },

  /** Height of the platform for this many seats, counting those of the podium. */
  platform(seats: number): number {
    if (seats <= PLATFORM.seats) return PLATFORM.height;
    return PLATFORM.height + Math.ceil((PLATFORM.end - ladder.seat(seats - 1).y) / PLATFORM.tile) * PLATFORM.tile;
  },

  /** Distances of the pillars from the top of a wall. The last one is at its foot. */
  pillars(wall: number): number[] {
    const rest = wall % PILLARS;
    const inner = Array.from({ length: Math.max(0, Math.floor(wall / PILLARS) - 1) }, (_, i) => 488 + PILLARS * i);
    return [...inner, ...(wall > PILLARS && rest > PILLARS / 2 ? [wall - rest] : []), wall];
  },
};
