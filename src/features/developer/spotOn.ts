import type { Node, Touch } from '#engine';

const CELL = 98;
const COLUMNS = 7;
const ROWS = 9;

/** A position on a grid, measured from its upper left corner (x to the right, y upwards), and the cell there. */
export interface Spot {
  x: number;
  y: number;
  cell: number;
}

/** The position of a touch on the grid; null outside it. */
export function spotOn(grid: Node, touch: Touch): Spot | null {
  const { x, y } = grid.toLocal(touch.x, touch.y);
  const isInside = x > 0 && x < CELL * COLUMNS && y < 0 && y > -CELL * ROWS;
  return isInside ? { x, y, cell: Math.floor(x / CELL) + COLUMNS * Math.floor(-y / CELL) } : null;
}
