/*
 * Gives the `ChallengeStage` table its row type, plain numbers plus three separate lists of item
 * counts, and exports the one table object.
 */
import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

export interface ChallengeStageRow {
  id: number;
  levelNum: number;
  bulletNum: number;
  boss: number;
  boss_hp: number;
  enemy_hp: number;
  atk_ad: number;
  upgrade_ad: number;
  condition_attack: number;
  condition_stage: number;
  reward1: ItemCount[];
  reward2: ItemCount[];
  reward3: ItemCount[];
}

export const ChallengeStageJson = new Table<ChallengeStageRow>('ChallengeStage');
