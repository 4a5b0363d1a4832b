import type { EAttribute } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

/** An equipment set: the cumulative bonuses for two, four and six worn pieces. */
export interface EquipmentGroupRow {
  id: number;
  name: string;
  type: string;
  level: number;
  atributeKeys1: EAttribute[];
  attributeValues1: number[];
  atributeKeys2: EAttribute[];
  attributeValues2: number[];
  atributeKeys3: EAttribute[];
  attributeValues3: number[];
}

export const EquipmentGroupJson = new Table<EquipmentGroupRow>('EquipmentGroup');
