import type { MythicalBeastUpRow } from '#shell/tables/MythicalBeastUpJson';
import { table } from '../../../tools/assets/table.ts';

/** Shards per level-up, for qualities 2 to 4. At higher levels, rarer beasts need fewer. */
export default table<MythicalBeastUpRow>(
  'id',
  Array.from({ length: 100 }, (_, i) => {
    const level = i + 1;
    return { id: level, level, pieceOfQuality: [15 * level + 15, 5 * level + 25, 30 + 10 * Math.floor(level / 5)] };
  }),
);
