import type { EAttribute } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

export interface MythicalBeastRow {
  id: number;
  name: string;
  quality: number;
  /** Summon weight among the beasts of its quality. */
  weight: number;
  partId: number;
  skillId: number;
  desc: string;
  /** Four attributes and what a level adds to each: up to level 20, and above it. */
  attrKeys: EAttribute[];
  attrValues1: number[];
  attrValues2: number[];
}

class MythicalBeastTable extends Table<MythicalBeastRow> {
  private readonly bySkill = this.lookup((rows) => new Map(rows.map((row) => [row.skillId, row])));

  getConfigBySkill(skillId: number): MythicalBeastRow | undefined {
    return this.bySkill().get(skillId);
  }
}

export const MythicalBeastJson = new MythicalBeastTable('MythicalBeast');
