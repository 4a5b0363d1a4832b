import { Table } from './Table.ts';

export interface RankedMatchRow {
  /** The season. */
  id: number;
  name: string;
  bossId: number;
  /** Dates without a time zone. The season lasts as many whole weeks as they span. */
  startTime: string;
  endTime: string;
  /** Size of a group, and its minimum size. */
  groupNum: number;
  minNumOfGroup: number;
  numOfCrossSrv: number;
  /** Player levels at which one is put into a group, and may play. */
  pregroupLvl: number;
  openLvl: number;
  point1: number;
  point2: number;
  point3: number;
  /** The season is announced on the server's days 1 to this one. */
  point4: number;
}

class RankedMatchTable extends Table<RankedMatchRow> {
  /** Seasons after the last one of the table use its row. */
  getBySeason(season: number): RankedMatchRow | undefined {
    return this.getData(Math.min(season, this.jsonData.at(-1)?.id ?? season));
  }
}

export const RankedMatchJson = new RankedMatchTable('RankedMatch');
