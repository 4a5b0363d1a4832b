import type { ItemCount } from './ItemCount.ts';
import { groupBy, Table } from './Table.ts';

export interface ActivityRewardRow {
  id: number;
  /** 1 sign-in, 2 progress, 3 rank. */
  type: number;
  activityId: number;
  /** The day, or the progress needed. */
  special: number;
  /** The rank, or the first and last rank of a range. */
  special2: number[];
  reward: ItemCount[];
}

class ActivityRewardTable extends Table<ActivityRewardRow> {
  private readonly byType = this.lookup((rows) => groupBy(rows, (row) => `${row.activityId}_${row.type}`));

  getTablesByActivityId(activityId: number): ActivityRewardRow[] {
    return this.jsonData.filter((row) => row.activityId === activityId);
  }

  getConfigsByActivityIdAndType(activityId: number, type: number): ActivityRewardRow[] | undefined {
    return this.byType().get(`${activityId}_${type}`);
  }
}

export const ActivityRewardJson = new ActivityRewardTable('ActivityReward');
