import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** Everything that can be counted, but equipment (300000 to 400000) has a table of its own. */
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
  /** Smaller first. */
  sort?: number;
  /** What it turns into when it cannot be kept: its event is over, or one is owned already. */
  exchanges?: ItemCount[];
}

export const ItemJson = new Table<ItemRow>('Item');
