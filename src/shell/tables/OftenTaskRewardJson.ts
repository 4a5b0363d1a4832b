import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A chest that opens at a number of task points. */
export interface OftenTaskRewardRow {
  id: number;
  /** 1 daily, 2 weekly, 3 new player, 4 of an activity. */
  type: number;
  subType: number;
  point: number;
  items: ItemCount[];
}

export const OftenTaskRewardJson = new Table<OftenTaskRewardRow>('OftenTaskReward');
