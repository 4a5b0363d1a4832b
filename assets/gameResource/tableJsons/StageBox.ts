import type { StageBoxRow } from '#shell/tables/StageBoxJson';
import { table } from '../../../tools/assets/table.ts';

/** Two chests per chapter, half way and at the end: merit, crystal cores for special talents, and gold or diamonds. */
export default table<StageBoxRow>(
  'id',
  Array.from({ length: 70 }, (_, i) => {
    const id = i + 1;
    return {
      id,
      level: [10, id === 1 ? 15 : 20],
      items: [
        [
          [11, 1],
          [4, 1],
          [1, 100 + 5 * id],
        ],
        [
          [11, 1],
          [4, 1 + Math.floor(id / 5)],
          [2, 20 + id],
        ],
      ],
    };
  }),
);
