import type { CellGrid } from './CellGrid.ts';
import type { GameCell } from './GameCell.ts';

/** Whatever flies, as its rules see it: where it is, and its step. */
export interface Flight {
  x: number;
  y: number;
  speedX: number;
  speedY: number;
}

/** How a path turns where it meets cells that block; the values of X and Y add up. */
export const Turn = { NONE: 0, X: 1, Y: 2, BOTH: 3, CORNER: 4 } as const;
export type Turn = (typeof Turn)[keyof typeof Turn];

/** The two cells that a diagonal step passes between. */
export const sideOf = (grid: CellGrid, from: GameCell, to: GameCell): GameCell | null =>
  grid.getCellByIndex(to.index_X, from.index_Y);
export const aboveOf = (grid: CellGrid, from: GameCell, to: GameCell): GameCell | null =>
  grid.getCellByIndex(from.index_X, to.index_Y);

/** The path reaches the row of `to` before its column. */
export function passesRowFirst(from: GameCell, to: GameCell, { x, y, speedX, speedY }: Flight): boolean {
  const edge = to.index_X > from.index_X ? to.startX : to.endX;
  const height = y + ((edge - x) / speedX) * speedY;
  return height >= to.startY && height <= to.endY;
}

/** The one rule by which bullets, the aiming line and auto aim turn when their next step leads into another cell. */
export function turnBetween(grid: CellGrid, from: GameCell, to: GameCell, flight: Flight): Turn {
  if (to.index_X === from.index_X) return to.hasObstacle() ? Turn.Y : Turn.NONE;
  if (to.index_Y === from.index_Y) return to.hasObstacle() ? Turn.X : Turn.NONE;
  const side = sideOf(grid, from, to)?.hasObstacle() ?? false;
  const above = aboveOf(grid, from, to)?.hasObstacle() ?? false;
  if (to.hasObstacle()) {
    if (!side && !above) return Turn.CORNER;
    return ((side ? Turn.X : 0) + (above ? Turn.Y : 0)) as Turn;
  }
  if (side && above) return Turn.BOTH;
  if (!side && !above) return Turn.NONE;
  if (passesRowFirst(from, to, flight)) return above ? Turn.Y : Turn.NONE;
  return side ? Turn.X : Turn.NONE;
}

/**
 * Turns the step. A corner throws it back about the diagonal of the cell: both parts swap, and turn round when they run
 * alike.
 */
export function bend(flight: Flight, turn: Turn, from: GameCell, to: GameCell): void {
  const { speedX, speedY } = flight;
  if (turn === Turn.CORNER) {
    const isAlike = to.index_X > from.index_X === to.index_Y < from.index_Y;
    flight.speedX = isAlike ? -speedY : speedY;
    flight.speedY = isAlike ? -speedX : speedX;
    return;
  }
  if (turn & Turn.X) flight.speedX = -speedX;
  if (turn & Turn.Y) flight.speedY = -speedY;
}
