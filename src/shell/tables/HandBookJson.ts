import { Table } from './Table.ts';

export interface HandBookRow {
  id: number;
  /** 1 heroes, 2 beasts, 3 monsters, 4 equipment sets. */
  type: number;
  /** Id of the hero, beast, monster or set. */
  special: number;
  showType: number;
  /** Diamonds for viewing it the first time. */
  rewardNum: number;
  desc: string;
}

export const HandBookJson = new Table<HandBookRow>('HandBook');
