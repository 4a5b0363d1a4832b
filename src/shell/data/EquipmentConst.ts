import type { EquipmentSlot } from '../tables/EquipmentJson.ts';

/** The equipment slots, in the order of their numbers in requests. */
export const EEquipmentType = {
  weapon: 'weapon',
  cloth: 'cloth',
  gloves: 'gloves',
  shoes: 'shoes',
  helmet: 'helmet',
  troser: 'troser',
} as const satisfies Record<EquipmentSlot, EquipmentSlot>;
export type EEquipmentType = EquipmentSlot;

export const EQUIPMENT_TYPES: readonly EEquipmentType[] = Object.values(EEquipmentType);

/** Kinds of sets, numbered from 1 in this order; 0 is no set. */
export const EEquipmentGroupType = {
  meleeMiss: 'meleeMiss',
  rangedMiss: 'rangedMiss',
  crit: 'crit',
  ice: 'ice',
  lightning: 'lightning',
  wind: 'wind',
  fire: 'fire',
  leech: 'leech',
  recoveHp: 'recoveHp',
  meleebBlocking: 'meleeBlocking',
  rangedBlocking: 'rangedBlocking',
} as const;

/** State of a piece of equipment for the player. */
export enum EEquipmentStateType {
  canEquip = 1,
  /** Worn. */
  equip = 2,
  /** The player's level is too low. */
  canNotEquip = 3,
  /** Still to be identified. */
  notKnow = 4,
}
