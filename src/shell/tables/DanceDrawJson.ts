import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A floor of the ball's draw: balloons to burst, a prize in each. */
export interface DanceDrawRow {
  id: number;
  activityId: number;
  lv: number;
  /** Balloons that can be opened, of 16. */
  num: number;
  /** Vouchers for one. */
  needNum: number;
  /** One list for each balloon; the first is the premium box. */
  reward: ItemCount[][];
  /** For passing the floor; empty on most. */
  grandPrize: ItemCount[];

  /* The server's odds of the premium box: per ten thousand, and from so many openings on. */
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
