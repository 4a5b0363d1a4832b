import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A mail template of the server. */
export interface SysEmailRow {
  id: number;
  title: string;
  content: string;
  expireDay: number;
  items: ItemCount[];
}

export const SysEmailJson = new Table<SysEmailRow>('SysEmail');
