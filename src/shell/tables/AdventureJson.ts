import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** Where teams are sent: three difficulties by day (1 to 3) and the same by treasure map (4 to 6). */
export interface AdventureRow {
  id: number;
  name: string;
  type: number;
  advLv: number;
  /** Score of the three heroes together. */
  needPower: number;
  /** Seconds. */
  needTime: number;
  /** Empty for those that a map opens. */
  needItem: ItemCount | [];

  /* What the server gives. */
  exp: number;
  /** Pine cones and gold: least and most. */
  lvCoinDrop: [low: number, high: number];
  coinDrop: [low: number, high: number];
  /** How many pieces, and the weights of their qualities 0 to 4. */
  equipmentWeight: [pieces: [low: number, high: number], weights: number[]];
  /** Weights of no map, and of maps of quality 2, 3 and 4. */
  treasureMapWeight: number[];
}

class AdventureTable extends Table<AdventureRow> {
  getConfigsByType(type: number): AdventureRow[] {
    return this.jsonData.filter((row) => row.type === type);
  }

  getConfigsByTypeAndLv(type: number, advLv: number): AdventureRow | null {
    return this.jsonData.find((row) => row.type === type && row.advLv === advLv) ?? null;
  }
}

export const AdventureJson = new AdventureTable('Adventure');
