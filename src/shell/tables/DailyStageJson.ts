import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

/** A stage of the daily challenge; players get one that matches their progress. */
export interface DailyStageRow {
  id: number;
  levelNum: number;
  boss_attack: number;
  boss_hp: number;
  attack_start: number;
  attack_end: number;
  hp_start: number;
  hp_end: number;
  /** 1: there is a lesser boss half way. */
  senior_id: number;
  senior_attack: number;
  senior_hp: number;
  /** Three chests for each difficulty. */
  box_normal: ItemCount[][];
  box_hard: ItemCount[][];
  box_nightmare: ItemCount[][];
}

export const DailyStageJson = new Table<DailyStageRow>('DailyStage');
