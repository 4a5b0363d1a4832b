import { table } from '../../../tools/assets/table.ts';

/** The kinds of event that the server counts for tasks. */
export default table<{ id: number }>(
  'id',
  Array.from({ length: 34 }, (_, i) => ({ id: i + 1 })),
);
