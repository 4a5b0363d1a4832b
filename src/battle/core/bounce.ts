import type { CellGrid } from './CellGrid.ts';
import type { GameCell } from './GameCell.ts';

/** Position and velocity (units per step) of a bullet or a predicted path. */
export interface Flight {
  x: number;
  y: number;
  speedX: number;
  speedY: number;
}

/** How a path is reflected by blocking cells. X and Y are bit flags. */
export const Turn = { NONE: 0, X: 1, Y: 2, BOTH: 3, CORNER: 4 } as const;
export type Turn = (typeof Turn)[keyof typeof Turn];

/** The two cells that a diagonal step passes between. */
export const sideOf = (grid: CellGrid, from: GameCell, to: GameCell): GameCell | null =>
  grid.getCellByIndex(to.index_X, from.index_Y);
export const aboveOf = (grid: CellGrid, from: GameCell, to: GameCell): GameCell | null =>
  grid.getCellByIndex(from.index_X, to.index_Y);

/** Whether a diagonal step enters the row of `to` before its column. */
export function passesRowFirst(from: GameCell, to: GameCell, { x, y, speedX, speedY }: Flight): boolean {
  const edge = to.index_X > from.index_X ? to.startX : to.endX;
  const height = y + ((edge - x) / speedX) * speedY;
  return height >= to.startY && height <= to.endY;
}

/** The reflection when a step leads into another cell. Bullets, the aiming line and auto aim all use this rule. */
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

/** Applies a reflection to the velocity. A corner mirrors it about the cell's diagonal, which swaps its components. */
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
