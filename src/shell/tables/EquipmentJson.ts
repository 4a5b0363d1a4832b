import type { EAttribute } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

export type EquipmentSlot = 'weapon' | 'cloth' | 'gloves' | 'shoes' | 'helmet' | 'troser';

export interface EquipmentRow {
  id: number;
  name: string;
  /** Player level needed to wear it. */
  level: number;
  /** 0 to 4. */
  quality: number;
  type: EquipmentSlot;
  /** Its set, 0 for none. */
  groupId: number;
  mainAttr: EAttribute;
  mainValue: [low: number, high: number];
  /** `secondValue` for each hero of the team at level `secondLv` or above. */
  secondAttr: EAttribute | '';
  secondLv: number;
  secondValue: number;
  /** Random attributes; with any the piece must be identified first. */
  randomCount: number;
  /** Weights of the four bands that a random attribute's value is drawn from. */
  randomAttrWeight: number[];
  /** Unused: equipment cannot be sold. */
  price: null;
}

class EquipmentTable extends Table<EquipmentRow> {
  private readonly levels = this.lookup((rows) => [...new Set(rows.map((row) => row.level))]);

  getEquipmentLevelArray(): number[] {
    return this.levels();
  }
}

export const EquipmentJson = new EquipmentTable('Equipment');
