import { Box } from '#prefab/blocks';
import type { Children, NodeProps } from '#prefab/node';

const COLUMNS = 7;
const ROWS = 9;
const CELL = 98;

/** The battle grid, with "cell0" at the origin in the upper left. `cell` creates the content of each cell. */
export const CellGrid = ({ cell, children, ...rest }: NodeProps & { cell: () => Children }) => (
  <node name="cells" size={[COLUMNS * CELL, ROWS * CELL]} anchor={[0, 1]} {...rest}>
    {Array.from({ length: COLUMNS * ROWS }, (_, i) => (
      <Box
        name={`cell${i}`}
        frame="ui/white"
        color={(i + Math.floor(i / COLUMNS)) % 2 ? 0x4a4272 : 0x564d82}
        size={[CELL - 4, CELL - 4]}
        x={CELL * ((i % COLUMNS) + 0.5)}
        y={-CELL * (Math.floor(i / COLUMNS) + 0.5)}
      >
        {cell()}
      </Box>
    ))}
    {children}
  </node>
);
