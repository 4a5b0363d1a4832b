import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A chest that can be opened once the player has gathered `merit`. */
export interface StageMeritBoxRow {
  id: number;
  name: string;
  merit: number;
  items: ItemCount[];
}

export const StageMeritBoxJson = new Table<StageMeritBoxRow>('StageMeritBox');
