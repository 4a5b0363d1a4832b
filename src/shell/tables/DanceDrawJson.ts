import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A floor of the ball's draw, with one prize per balloon. */
export interface DanceDrawRow {
  id: number;
  activityId: number;
  lv: number;
  /** Balloons that can be opened, of 16. */
  num: number;
  /** Vouchers per balloon. */
  needNum: number;
  /** One list for each balloon; the first is the premium box. */
  reward: ItemCount[][];
  /** Reward for passing the floor; usually empty. */
  grandPrize: ItemCount[];

  /* Server only: chance of the premium box per ten thousand, and the number of draws from which it applies. */
  originalProb: number;
  behindTimes: number;
  behindProb: number;
}

class DanceDrawTable extends Table<DanceDrawRow> {
  private readonly byFloor = this.lookup((rows) => new Map(rows.map((row) => [`${row.activityId}_${row.lv}`, row])));

  getConfigByActivityIdAndFloors(activityId: number, lv: number): DanceDrawRow | undefined {
    return this.byFloor().get(`${activityId}_${lv}`);
  }

  getConfigsByActivityId(activityId: number): DanceDrawRow[] {
    return this.jsonData.filter((row) => row.activityId === activityId).sort((a, b) => a.lv - b.lv);
  }
}

export const DanceDrawJson = new DanceDrawTable('DanceDraw');
