import { Table } from './Table.ts';

/** A board full of chest monsters, to be cleared in a few volleys. */
export interface DailyClearStageRow {
  id: number;
  enemy_id: number;
  enemy_hp: number;
  enemy_num: number;
  /** For the whole board. */
  drop_gold: number;
  drop_exp: number;
  scene: number;
  /** Chapter to be cleared first. */
  stage: number;
  /** Cells: 7 × row + column. */
  enemy_point: number[];
}

export const DailyClearStageJson = new Table<DailyClearStageRow>('DailyClearStage');
