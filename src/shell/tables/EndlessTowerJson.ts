/*
 * Holds the values of the tower's floors and tells where the tower ends.
 */
import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

export interface EndlessTowerRow {
  /** The floor. */
  id: number;
  name: string;
  monsterHp: number;
  monsterAtk: number;
  bossHp: number;
  bossAtk: number;
  /** 0: a floor of rewards, without a battle. */
  fomation: number;
  scene: number;
  items: ItemCount[];
}

class EndlessTowerTable extends Table<EndlessTowerRow> {
  /**
   * Compares with the number of rows, so floors must count from 1 without gaps: with 50 rows, 50
   * is the last.
   */
  isMax(floor: number): boolean {
    return floor >= this.jsonData.length;
  }
}

export const EndlessTowerJson = new EndlessTowerTable('EndlessTower');
