import { Table } from './Table.ts';

export enum EBoxType {
  /** Gives one of its contents at random. */
  random = 1,
  /** The player chooses one of its contents. */
  choice = 2,
}

export interface BoxRow {
  /** Item id of the box. */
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
