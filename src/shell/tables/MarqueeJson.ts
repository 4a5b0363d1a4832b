import { Table } from './Table.ts';

/** A server-wide scrolling announcement. */
export interface MarqueeRow {
  id: number;
  /** The server's id of the triggering event. */
  trigger: number;
  /** {param0} is the player, {param1} the subject. */
  content: string;
  /** Number of passes across the screen. */
  times: number;
  /** Priority, descending. */
  order: number;
  type: number;
  target: number[];
}

export const MarqueeJson = new Table<MarqueeRow>('Marquee');
