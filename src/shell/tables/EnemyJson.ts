import type { EFlag_Type } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

export interface EnemyRow {
  id: number;
  name: string;
  desc: string;
  /** Percent of the base hit points and attack that the mode supplies. */
  mult_hp: number;
  mult_att: number;
  isBoss: number;
  moveType: 'walk' | 'jump' | 'flash' | 'teleport' | 'recluse';
  attackType: 'melee' | 'archer' | 'archerRange';
  specialType: 'normal' | 'tombstone' | 'summoner' | 'stone' | 'fission' | 'shield' | 'ghost' | 'priest';
  /** Parameters of the monster's special ability, in percent. */
  mult_spe: number[];
  /** Per mille of that element's damage that it takes, 0: immune. */
  bodyFlag: [element: EFlag_Type, perMille: number][];
  frameIds: string[];
}

export const EnemyJson = new Table<EnemyRow>('Enemy');
