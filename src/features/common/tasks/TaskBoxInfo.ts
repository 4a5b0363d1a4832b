import type { OftenTaskRewardRow } from '#shell/tables/OftenTaskRewardJson';
import { Claimable } from './Claimable.ts';

/** A chest that opens at so many points of its tasks. */
export class TaskBoxInfo extends Claimable {
  constructor(readonly c: OftenTaskRewardRow) {
    super(c.id, c.point, c.items);
  }
}
