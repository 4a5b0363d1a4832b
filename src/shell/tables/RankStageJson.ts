/*
 * Types a rank's row, a start and end damage with four single-item rewards, and exports the shared
 * 'RankStage' table.
 */
import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

export interface RankStageRow {
  id: number;
  rank_big: number;
  rank_small: number;
  rankName: string;
  startDamage: number;
  endDamage: number;
  reward1: ItemCount;
  reward2: ItemCount;
  reward3: ItemCount;
  reward4: ItemCount;
}

export const RankStageJson = new Table<RankStageRow>('RankStage');
