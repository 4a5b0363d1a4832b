/** The fields of a piece of equipment that reward lists need. */
export interface EquipmentPiece {
  /** Its row of the table; `configId` is the row's id. */
  readonly c: { readonly quality: number; readonly level: number };
  readonly configId: number;
  /** Identified: its attributes are known. */
  readonly isCheckEquip: boolean;
}

/** One reward as the player sees it. */
export interface RewardEntry {
  id: number;
  /** Absent on equipment. */
  num?: number;
  /** The item that was credited instead, if the reward was converted. */
  id2?: number;
  addition?: EquipmentPiece;
}
