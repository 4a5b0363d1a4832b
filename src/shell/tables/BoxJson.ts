import { Table } from './Table.ts';

export enum EBoxType {
  /** One of its contents comes by chance. */
  random = 1,
  /** The player takes one of them. */
  choice = 2,
}

export interface BoxRow {
  /** The box's item. */
  id: number;
  name: string;
  type: EBoxType;
  instruction: string;
  quality: number;
  /** The possible contents, with their weights (random boxes) and counts. */
  items: number[];
  weight: number[];
  item_num: number[];
}

export const BoxJson = new Table<BoxRow>('Box');
