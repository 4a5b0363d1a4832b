/** Kinds of magic. The prefab of each is "PrefabsGame_Magic" + its name. The first ones are also used in tables. */
export const EMagic_Type = {
  LIGHTNING: 'Lightning',
  ICE: 'Ice',
  ARROW: 'Arrow',
  FIRE: 'Fire',
  LIGHTNING_CHAIN: 'Lightning_Chain',
  /** The variants for a mastered element. */
  LIGHTNINGSuper: 'LightningSuper',
  ICESuper: 'IceSuper',
  ARROWSuper: 'ArrowSuper',
  FIRESuper: 'FireSuper',
  LIGHTNING_CHAINSuper: 'Lightning_ChainSuper',
  /** Magic of partner skills; the second variants also hit the neighbours. */
  Stone: 'Stone',
  Stone2: 'Stone2',
  QieGe: 'QieGe',
  QieGe2: 'QieGe2',
  KillOne: 'KillOne',
  Baozhatu: 'Baozhatu',
  Huiling: 'Huiling',
} as const;
export type EMagic_Type = (typeof EMagic_Type)[keyof typeof EMagic_Type];
