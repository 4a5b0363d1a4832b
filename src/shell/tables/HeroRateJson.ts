import { Table } from './Table.ts';

/** How often the tavern offers a hero, and how many shards. */
export interface HeroRateRow {
  id: number;
  heroId: number;
  poolId: number;
  /** Weight among the heroes of its quality. */
  rate: number;
  piece_min: number;
  piece_max: number;
  quality: number;
}

export const HeroRateJson = new Table<HeroRateRow>('HeroRate');
