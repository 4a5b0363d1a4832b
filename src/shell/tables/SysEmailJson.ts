import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** Letters that the server writes by itself. */
export interface SysEmailRow {
  id: number;
  title: string;
  content: string;
  expireDay: number;
  items: ItemCount[];
}

export const SysEmailJson = new Table<SysEmailRow>('SysEmail');
