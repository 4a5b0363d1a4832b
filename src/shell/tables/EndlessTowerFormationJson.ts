import { Table } from './Table.ts';

/** Monster or boss (100); teleporting stone (997) with its cells; wall (998) with its hits; stone (999). */
export type Placed =
  | [code: number, cell: number]
  | [code: number, cell: number, hits: number]
  | [code: number, cell: number, places: [cell: number, shown: number][]];

/** How a tower floor is laid out. Cells: 7 × row + column, rows from the top. */
export interface EndlessTowerFormationRow {
  id: number;
  /** Factors on the floor's values. */
  mul_hp: number;
  mul_atk: number;
  mul_bossHp: number;
  mul_bossAtk: number;
  /** Turns before the monsters go berserk. */
  kbRound: number;
  /** The monster that the floor's card shows. */
  mainId: number;
  bossId: number;
  /** Where auto battle aims during the first turns, and how many those are. */
  autoPos: number;
  autoRound: number;
  posArr: Placed[];
  /** Cells under fog. */
  cloud: number[];
  /** Monsters that spawn in later turns, with their chance in percent; boss floors only. */
  enemyBorn: [enemy: number, percent: number][];
}

export const EndlessTowerFormationJson = new Table<EndlessTowerFormationRow>('EndlessTowerFormation');
