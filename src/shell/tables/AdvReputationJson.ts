import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** An exploration reputation level: its requirements and what it unlocks. */
export interface AdvReputationRow {
  id: number;
  needExp: number;
  /** Player level. */
  needLv: number;
  advLv: number;
  /** Number of simultaneous teams. */
  advNum: number;
  /** Daily difficulties. */
  type: number[];
  /** Free once a day. */
  supplyItem: ItemCount;
}

export const AdvReputationJson = new Table<AdvReputationRow>('AdvReputation');
