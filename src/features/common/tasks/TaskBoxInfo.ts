import type { OftenTaskRewardRow } from '#shell/tables/OftenTaskRewardJson';
import { Claimable } from './Claimable.ts';

/** A chest that becomes claimable at a number of task points. */
export class TaskBoxInfo extends Claimable {
  constructor(readonly c: OftenTaskRewardRow) {
    super(c.id, c.point, c.items);
  }
}
