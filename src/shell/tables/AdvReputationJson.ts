import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** Reputation of an explorer: what a level asks for and what it opens. */
export interface AdvReputationRow {
  id: number;
  needExp: number;
  /** Player level. */
  needLv: number;
  advLv: number;
  /** Teams at once. */
  advNum: number;
  /** Daily difficulties. */
  type: number[];
  /** Free once a day. */
  supplyItem: ItemCount;
}

export const AdvReputationJson = new Table<AdvReputationRow>('AdvReputation');
