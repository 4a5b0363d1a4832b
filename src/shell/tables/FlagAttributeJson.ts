import type { EFlag_Type } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

/** Strength of an element's magic in per mille of attack. Two rows share id 1: read them by element. */
export interface FlagAttributeRow {
  id: number;
  name: string;
  flag: EFlag_Type;
  /** The strike, then: ice freeze chance; fire burn and its rounds; lightning chain strike and its number. */
  effectValues: number[];
}

class FlagAttributeTable extends Table<FlagAttributeRow> {
  private readonly byFlag = this.lookup((rows) => new Map(rows.map((row) => [row.flag, row])));

  getDataByFlay(flag: EFlag_Type): FlagAttributeRow | undefined {
    return this.byFlag().get(flag);
  }
}

export const FlagAttributeJson = new FlagAttributeTable('FlagAttribute');
