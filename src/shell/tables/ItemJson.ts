import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A countable item. Equipment (ids 300000 to 400000) has its own table. */
export interface ItemRow {
  id: number;
  name: string;
  type: number;
  /** Hero or beast of a shard, level of a treasure map. */
  special?: number;
  /** Equipment slot of a treasure map. */
  special2?: string;
  instruction: string;
  quality: number;
  /** 1: listed in the bag. */
  isBag: number;
  /** Sort key, ascending. */
  sort?: number;
  /** What it is converted to when its event is over or the player already owns it. */
  exchanges?: ItemCount[];
}

export const ItemJson = new Table<ItemRow>('Item');
