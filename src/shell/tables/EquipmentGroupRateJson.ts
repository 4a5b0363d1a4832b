import { Table } from './Table.ts';

/** Chance per ten thousand that a dropped piece belongs to a set. */
export interface EquipmentGroupRateRow {
  /** Equipment level. */
  id: number;
  /** For qualities 0 to 4. */
  rate: number[];
}

class EquipmentGroupRateTable extends Table<EquipmentGroupRateRow> {
  private readonly byLevel = this.lookup((rows) => new Map(rows.map((row) => [row.id, row.rate])));

  getRateByLvQuality(level: number, quality: number): number | undefined {
    return this.byLevel().get(level)?.[quality];
  }
}

export const EquipmentGroupRateJson = new EquipmentGroupRateTable('EquipmentGroupRate');
