import { Table } from './Table.ts';

/** News that run across everybody's screen. */
export interface MarqueeRow {
  id: number;
  /** The server's number of the occasion. */
  trigger: number;
  /** {param0} the player, {param1} the thing. */
  content: string;
  /** How often it passes. */
  times: number;
  /** Higher first. */
  order: number;
  type: number;
  target: number[];
}

export const MarqueeJson = new Table<MarqueeRow>('Marquee');
