import type { Point } from '#engine';

/** The first five seats; the lower terraces begin with the fourth. */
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

/** The shortest floor, and how many seats it has room for. */
const FLOOR = { height: 350, seats: 7, end: -380, tile: 87.5 };
/** Between the pillars along a wall. */
const PILLARS = 500;

/** Where things stand on a terrace of the ranked season, from its upper edge. */
export const ladder = {
  seat(index: number): Point {
    const first = FIRST[index];
    if (first) return first;
    const last = FIRST.length - 1;
    return { x: index % 2 ? -ASIDE : ASIDE, y: (FIRST[last]?.y ?? 0) - STEP * (index - last) };
  },

  /** For a terrace that has so many seats, those of the podium included. */
  floor(seats: number): number {
    if (seats <= FLOOR.seats) return FLOOR.height;
    return FLOOR.height + Math.ceil((FLOOR.end - ladder.seat(seats - 1).y) / FLOOR.tile) * FLOOR.tile;
  },

  /** Distances of the pillars from the upper end of a wall, the last one at its foot. */
  pillars(wall: number): number[] {
    const rest = wall % PILLARS;
    const inner = Array.from({ length: Math.max(0, Math.floor(wall / PILLARS) - 1) }, (_, i) => 488 + PILLARS * i);
    return [...inner, ...(wall > PILLARS && rest > PILLARS / 2 ? [wall - rest] : []), wall];
  },
};
