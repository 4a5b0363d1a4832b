import { Table } from './Table.ts';

export interface HandBookRow {
  id: number;
  /** 1 heroes, 2 beasts, 3 monsters, 4 equipment sets. */
  type: number;
  /** The thing it is about. */
  special: number;
  showType: number;
  /** Diamonds for the first look. */
  rewardNum: number;
  desc: string;
}

export const HandBookJson = new Table<HandBookRow>('HandBook');
