/** Columns of the battle grid; a cell is 7 × row + column, rows from the top. */
const COLUMNS = 7;

interface Square {
  sign: string;
  cell: number;
}

/** Parses a board drawn as text, with "." for an empty cell. The grid's top row stays free for spawning. */
export function squaresOf(drawing: string): Square[] {
  return drawing
    .trim()
    .split('\n')
    .flatMap((line, row) => [...line.trim()].map((sign, column) => ({ sign, cell: COLUMNS * (row + 1) + column })))
    .filter(({ sign }) => sign !== '.');
}
