import type { EFlag_Type } from '../data/GameConsts.ts';
import type { EquipmentAttr } from './EquipmentAttrScoreJson.ts';
import { Table } from './Table.ts';

/** The attributes of equipment; one has a legacy name that nothing reads. */
type StarAttr = Exclude<EquipmentAttr, 'recoverHp'> | 'reciverHp';

/** A skin of the main hero. Its attributes are five numbers, for stars 1 to 5. */
export interface FashionRow extends Record<StarAttr, number[]> {
  /** Also its skill's id. */
  id: number;
  name: string;
  quality: number;
  flag: EFlag_Type;
  skillId: number;
  bulletId: number;
  itemId: number;
  /** Items that pay for a star: the fashion's own, or a generic one. */
  starUpItem: [own: number, general: number];
  /** Count by current star; the first entry unlocks the fashion. */
  starUpItemNum: number[];
}

export const FashionJson = new Table<FashionRow>('Fashion');
