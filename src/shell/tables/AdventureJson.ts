import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** An exploration: three daily difficulties (1 to 3), and the same three for treasure maps (4 to 6). */
export interface AdventureRow {
  id: number;
  name: string;
  type: number;
  advLv: number;
  /** Required total power of the three heroes. */
  needPower: number;
  /** Seconds. */
  needTime: number;
  /** Empty for treasure-map explorations. */
  needItem: ItemCount | [];

  /* Rewards, read by the server. */
  exp: number;
  /** Minimum and maximum of pine cones and gold. */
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
