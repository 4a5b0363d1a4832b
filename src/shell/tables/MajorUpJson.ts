import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

export interface MajorUpRow {
  /** Player level. */
  id: number;
  /** Experience from this level to the next, 0 on the last. */
  exp: number;
  /** Given on reaching the next level. */
  reward: ItemCount[];
}

export const MajorUpJson = new Table<MajorUpRow>('MajorUp');
