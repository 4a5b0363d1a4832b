import { Table } from './Table.ts';

export interface BoxRow {
  /** The box's item. */
  id: number;
  name: string;
  /** 1: one content by chance, 2: one by choice. */
  type: number;
  instruction: string;
  quality: number;
  /** The possible contents, with their weights (random boxes) and counts. */
  items: number[];
  weight: number[];
  item_num: number[];
}

export const BoxJson = new Table<BoxRow>('Box');
