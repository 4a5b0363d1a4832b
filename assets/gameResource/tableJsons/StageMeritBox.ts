import type { StageMeritBoxRow } from '#shell/tables/StageMeritBoxJson';
import { table } from '../../../tools/assets/table.ts';

/** Merit chests are claimed in order and all hold the same. */
export default table<StageMeritBoxRow>(
  'id',
  Array.from({ length: 15 }, (_, i) => ({
    id: i + 1,
    name: '大宝箱',
    merit: 10,
    items: [
      [1, 300],
      [2, 100],
      [4, 3],
    ],
  })),
);
