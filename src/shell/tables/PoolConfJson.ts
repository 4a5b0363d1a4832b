import { Table } from './Table.ts';

/** How often the tavern offers each quality, and how often the draw lands on it. */
export interface PoolConfRow {
  id: number;
  poolId: number;
  /** Weights. */
  rate: number;
  quality: number;
  recruitRate: number;
}

export const PoolConfJson = new Table<PoolConfRow>('PoolConf');
