import { Table } from './Table.ts';

/** The attributes that can be rolled on equipment. */
export type EquipmentAttr =
  | 'attack'
  | 'hp'
  | 'crit'
  | 'critDamageAdd'
  | 'meleeMissOdds'
  | 'rangedMissOdds'
  | 'meleeBlockingOdds'
  | 'rangedBlockingOdds'
  | 'meleeBlockingValueAdd'
  | 'rangedBlockingValueAdd'
  | 'leechOdds'
  | 'leechValueAdd'
  | 'recoverHp'
  | 'windDmgAdd'
  | 'fireDmgAdd'
  | 'lightningDmgAdd'
  | 'iceDmgAdd';

/** What a point of each attribute adds to a piece's score; `attack2` and `hp2` for the second attribute. */
export interface EquipmentAttrScoreRow extends Record<EquipmentAttr | 'attack2' | 'hp2', number> {
  id: number;
}

export const EquipmentAttrScoreJson = new Table<EquipmentAttrScoreRow>('EquipmentAttrScore');
