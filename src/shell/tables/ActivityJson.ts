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

  /** The start of any one run, as a date and time without a zone; the other runs follow and precede it without a break. */
  openTime2: string;
  /** The length of a run in days. */
  duration2: number;
  /** Hours before the end at which the ranking is final; 0 for an event without one. */
  rankSettlement: number;
  /** Given at the start of each run to every player who has unlocked the event. */
  activityItem: ItemCount[];

  /* Columns of the table format that neither the client nor this server reads. */
  isMain: number;
  previewDays: number;
  openTimeType: number;
  openTime: number;
  duration: number;
  giftMark: number;
  passBattleMark: number;
  taskMark: number;
}

export const ActivityJson = new Table<ActivityRow>('Activity');
