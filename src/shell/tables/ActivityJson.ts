import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A timed event or, for ids below 10000, a type of sub-activity. */
export interface ActivityRow {
  id: number;
  name: string;
  desc: string;
  /** Its sub-activity types and, by index, a text that replaces the type's own. */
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
