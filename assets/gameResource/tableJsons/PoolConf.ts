import type { PoolConfRow } from '#shell/tables/PoolConfJson';
import { table } from '../../../tools/assets/table.ts';

/** Recruit chances by quality, in percent. The tavern's odds panel shows those of qualities 2 to 4. */
const RATES = [29, 50, 16, 5];

export default table<PoolConfRow>(
  'id',
  RATES.map((rate, i) => ({ id: i + 1, poolId: 1, rate, quality: i + 1, recruitRate: rate })),
);
