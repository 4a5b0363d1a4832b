import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** Constants of one feature; the feature that reads the row gives each position its meaning. */
export interface SysRow {
  id: number;
  content_num?: number;
  item_id?: number;
  content_arr_int?: number[];
  const_arr_arr?: number[][];
  rule?: number[][];
  arr2?: number[];
  arr3?: ItemCount[][];
}

class SysTable extends Table<SysRow> {
  /** The number at `index` of the row's `content_arr_int`, 0 when there is none. */
  int(id: number, index: number): number {
    return this.getData(id)?.content_arr_int?.[index] ?? 0;
  }
}

export const SysJson = new SysTable('Sys');
