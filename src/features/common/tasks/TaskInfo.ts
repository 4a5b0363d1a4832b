/*
 * Ties a task table row to its claim state, using the row's target as goal.
 */
import type { OftenTaskRow } from '#shell/tables/OftenTaskJson';
import { Claimable } from './Claimable.ts';

export class TaskInfo extends Claimable {
  constructor(readonly c: OftenTaskRow) {
    super(c.id, c.target, c.reward);
  }

  get type(): number {
    return this.c.type;
  }
}
