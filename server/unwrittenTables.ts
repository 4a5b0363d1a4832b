/** Readings of tables that have no accessor in `#shell/tables` yet. Once one has, its line here becomes an export of it. */
import type { ItemCount } from '#shell/tables/ItemCount';
import { Table } from '#shell/tables/Table';

export interface BoxRow {
  /** The item that is opened. */
  id: number;
  /** 1 draws a prize by weight, 2 lets the player choose. */
  type: number;
  items: number[];
  weight: number[];
  item_num: number[];
}
export const BoxJson = new Table<BoxRow>('Box');

export interface StageMeritBoxRow {
  id: number;
  merit: number;
  items: ItemCount[];
}
export const StageMeritBoxJson = new Table<StageMeritBoxRow>('StageMeritBox');
