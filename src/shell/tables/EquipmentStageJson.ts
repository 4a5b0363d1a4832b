/*
 * Types one equipment stage's row, with its quality weights, and exports the shared
 * 'EquipmentStage' table.
 */
import { Table } from './Table.ts';

export interface EquipmentStageRow {
  id: number;
  difficulty: number;
  lvl: number;
  /** Seconds. */
  time: number;
  /** Weights of qualities 0 to 4. */
  rate: number[];
  Weight: number;
}

export const EquipmentStageJson = new Table<EquipmentStageRow>('EquipmentStage');
