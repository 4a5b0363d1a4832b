import { Table } from './Table.ts';

export interface WheelDrawRow {
  id: number;
  activityId: number;
  /** Index 0: the number of draws after which the grand prize is guaranteed. */
  content_arr_int: number[];
  /** Slots of the wheel, the grand prize first. */
  dropWeight: [item: number, count: number, weight: number][];
}

class WheelDrawTable extends Table<WheelDrawRow> {
  getTableDataByActivityId(activityId: number): WheelDrawRow | null {
    return this.jsonData.find((row) => row.activityId === activityId) ?? null;
  }
}

export const WheelDrawJson = new WheelDrawTable('WheelDraw');
