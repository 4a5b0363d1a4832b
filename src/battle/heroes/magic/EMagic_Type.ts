/** Kinds of magic on the field; each is the prefab "PrefabsGame_Magic" + its name. The first ones stand in tables too. */
export const EMagic_Type = {
  LIGHTNING: 'Lightning',
  ICE: 'Ice',
  ARROW: 'Arrow',
  FIRE: 'Fire',
  LIGHTNING_CHAIN: 'Lightning_Chain',
  /** Of an element whose magic was mastered. */
  LIGHTNINGSuper: 'LightningSuper',
  ICESuper: 'IceSuper',
  ARROWSuper: 'ArrowSuper',
  FIRESuper: 'FireSuper',
  LIGHTNING_CHAINSuper: 'Lightning_ChainSuper',
  /** Of partner skills; the second ones strike the neighbours too. */
  Stone: 'Stone',
  Stone2: 'Stone2',
  QieGe: 'QieGe',
  QieGe2: 'QieGe2',
  KillOne: 'KillOne',
  Baozhatu: 'Baozhatu',
  Huiling: 'Huiling',
} as const;
export type EMagic_Type = (typeof EMagic_Type)[keyof typeof EMagic_Type];
