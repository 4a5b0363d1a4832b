/*
 * Describes what can be bought in the events' shops and selects the offers of one activity.
 */
import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

export interface ActivityShopRow {
  id: number;
  activityId: number;
  /** Exchanges allowed. */
  limitTimes: number;
  goods: ItemCount;
  /** Price in the event's coin. */
  needItem: [price: number];
}

class ActivityShopTable extends Table<ActivityShopRow> {
  /**
   * Keeps the table's order and returns an empty array for an activity without offers.
   */
  getConfigsByMainActId(activityId: number): ActivityShopRow[] {
    return this.jsonData.filter((row) => row.activityId === activityId);
  }
}

export const ActivityShopJson = new ActivityShopTable('ActivityShop');
