import type { Node, Touch } from '#engine';

const CELL = 98;
const COLUMNS = 7;
const ROWS = 9;

/** A place on a grid of cells, from its upper left corner: x to the right, y upwards; and the cell there. */
export interface Spot {
  x: number;
  y: number;
  cell: number;
}

/** Where a finger touches the grid; null beside it. */
export function spotOn(grid: Node, touch: Touch): Spot | null {
  const { x, y } = grid.toLocal(touch.x, touch.y);
  const isInside = x > 0 && x < CELL * COLUMNS && y < 0 && y > -CELL * ROWS;
  return isInside ? { x, y, cell: Math.floor(x / CELL) + COLUMNS * Math.floor(-y / CELL) } : null;
}
