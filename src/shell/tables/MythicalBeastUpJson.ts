/*
 * Prices a beast's level in shards and reports the level cap.
 */
import { Table } from './Table.ts';

export interface MythicalBeastUpRow {
  id: number;
  level: number;
  /** Shards for the level, for qualities 2, 3 and 4. */
  pieceOfQuality: number[];
}

class MythicalBeastUpTable extends Table<MythicalBeastUpRow> {
  getLvCostByQuality(level: number, quality: number): number {
    // Position 0 is quality 2, so quality 4 reads position 2; an unlisted level or quality costs
    // 0.
    return this.getData(level)?.pieceOfQuality[quality - 2] ?? 0;
  }

  /**
   * Counts rows, so levels must run from 1 without gaps.
   */
  maxLv(): number {
    return this.jsonData.length;
  }
}

export const MythicalBeastUpJson = new MythicalBeastUpTable('MythicalBeastUp');
