import { Box } from '#prefab/blocks';
import type { Children, NodeProps } from '#prefab/node';

const COLUMNS = 7;
const ROWS = 9;
const CELL = 98;

/** The battle's cells, "cell0" at the upper left, which is the origin; what each holds is told by `cell`. */
export const CellGrid = ({ cell, children, ...place }: NodeProps & { cell: () => Children }) => (
  <node name="cells" size={[COLUMNS * CELL, ROWS * CELL]} anchor={[0, 1]} {...place}>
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
