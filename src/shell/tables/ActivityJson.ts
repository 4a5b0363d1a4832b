import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A timed event, or (below 10000) one kind of part that events are made of. */
export interface ActivityRow {
  id: number;
  name: string;
  desc: string;
  /** The kinds of its parts, and by position a text that replaces the kind's own. */
  subActivity: number[];
  specialDesc: string[];

  /* What the server runs it by. */
  isMain: number;
  /** Days that it is announced before it begins. */
  previewDays: number;
  /** 1: from a day after the server opened (`openTime`), 2: from a date (`openTime2`). */
  openTimeType: number;
  openTime: number;
  openTime2: string;
  /** Days it lasts, counted from `openTime` or from `openTime2`. */
  duration: number;
  duration2: number;
  /** Hours before the end at which ranks are settled, 0 for no ranks. */
  rankSettlement: number;
  /** 1: has gift packs, a battle pass, tasks. */
  giftMark: number;
  passBattleMark: number;
  taskMark: number;
  /** Given to everybody when it begins. */
  activityItem: ItemCount[];
}

export const ActivityJson = new Table<ActivityRow>('Activity');
