import type { DropRow } from './StageDropJson.ts';
import { Table } from './Table.ts';

/** Loot of a daily challenge: that of chapters, and treasure stones of the lesser boss too. */
export interface DailyStageDropRow extends DropRow {
  /** Chance per ten thousand of one star stone. */
  senior_shengxing: number;
  /** Weights of getting none, one, two ... stones. */
  elitePtXunbao: number[];
  eliteJyxunbao: number[];
  eliteDsXunbao: number[];
}

export const DailyStageDropJson = new Table<DailyStageDropRow>('DailyStageDrop');
