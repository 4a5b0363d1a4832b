import type { WheelDrawRow } from '#shell/tables/WheelDrawJson';
import { table } from '../../../tools/assets/table.ts';

/** Nine slots, since the wheel turns by 40 degrees. */
export default table<WheelDrawRow>('id', [
  {
    id: 1,
    activityId: 10002,
    content_arr_int: [80, 1, 30],
    dropWeight: [
      [200039, 1, 20],
      [9, 1, 1000],
      [14, 10, 2000],
      [15, 5, 1500],
      [16, 5, 500],
      [102002, 5, 500],
      [3, 500, 1500],
      [1, 200, 2000],
      [200007, 5, 980],
    ],
  },
]);
