import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A box for fighting on: `merit` to gather before it can be opened. */
export interface StageMeritBoxRow {
  id: number;
  name: string;
  merit: number;
  items: ItemCount[];
}

export const StageMeritBoxJson = new Table<StageMeritBoxRow>('StageMeritBox');
