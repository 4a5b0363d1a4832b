import type { DrawSignInRow } from '#shell/tables/DrawSignInJson';
import { table } from '../../../tools/assets/table.ts';

/** Gold on each day of the first week. Every later day gives 1000. */
const FIRST_WEEK = [200, 300, 500, 200, 500, 300, 1000];

export default table<DrawSignInRow>(
  'id',
  Array.from({ length: 104 }, (_, i) => ({ id: i + 1, day: i + 1, reward: [1, FIRST_WEEK[i] ?? 1000] })),
);
