import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** Given to everybody when the first player of the server reaches the target. */
export interface RankRewardRow {
  id: number;
  /** 1 power, 2 chapter, 3 tower floor, 4 ranked tier. */
  rankId: number;
  target: number;
  reward: ItemCount[];
}

export const RankRewardJson = new Table<RankRewardRow>('RankReward');
