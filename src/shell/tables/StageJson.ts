import { Table } from './Table.ts';

/** A chapter of the main story. */
export interface StageRow {
  id: number;
  /** Number of floors; the boss is on the last. */
  levelNum: number;
  name: string;
  /** Row of `HomeScene` and number of the background. */
  scene: number;
  boss: number;
  boss_attack: number;
  boss_hp: number;
  /** Boss of floor 15, 0 for none. */
  senior_id: number;
  senior_attack: number;
  senior_hp: number;
  /** Monster values grow linearly from the first floor to the last. */
  attack_start: number;
  attack_end: number;
  hp_start: number;
  hp_end: number;
  /** A caged hero, empty for none. */
  cage: [hero: number, shards: number, floor: number] | [];
}

export const StageJson = new Table<StageRow>('Stage');
