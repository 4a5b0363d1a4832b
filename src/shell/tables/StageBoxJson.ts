import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** Chests of a chapter: the floors that open them and what each holds. */
export interface StageBoxRow {
  id: number;
  level: number[];
  items: ItemCount[][];
}

export const StageBoxJson = new Table<StageBoxRow>('StageBox');
