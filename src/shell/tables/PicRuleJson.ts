import { Table } from './Table.ts';

/** Pages that explain a feature, each with a picture. */
export interface PicRuleRow {
  id: number;
  /** Feature and its variant. */
  funct: number;
  special: number;
  rule1: string;
  rule2?: string;
  rule3?: string;
  rule4?: string;
}

class PicRuleTable extends Table<PicRuleRow> {
  private readonly bySystem = this.lookup((rows) => new Map(rows.map((row) => [`${row.funct}_${row.special}`, row])));

  getConfigBySystem(funct: number, special: number): PicRuleRow | undefined {
    return this.bySystem().get(`${funct}_${special}`);
  }
}

export const PicRuleJson = new PicRuleTable('PicRule');
