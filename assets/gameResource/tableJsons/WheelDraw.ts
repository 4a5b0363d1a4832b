import type { WheelDrawRow } from '#shell/tables/WheelDrawJson';
import { table } from '../../../tools/assets/table.ts';
import Sys from './Sys.ts';

/** Nine slots of 40 degrees each, taken from the wheel's `Sys` row. */
const slots = Sys.rows.find((row) => row.id === 25)?.const_arr_arr as WheelDrawRow['dropWeight'];

export default table<WheelDrawRow>('id', [
  { id: 1, activityId: 10002, content_arr_int: [80, 1, 30], dropWeight: slots },
]);
