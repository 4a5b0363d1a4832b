export enum EBullet_State {
  NORMAL = 0,
  /** Flies back to the main hero and hits nothing. */
  RECOVER = 1,
}

/** What a bullet type gains with its level; the values are keys of the bullet table, per mille unless told. */
export enum EBulletEffect_Type {
  NORMAL = 'normal',
  ATTACK_ADDITON = 'attackAddition',
  /** Hits from above, below and the side. */
  BACK_ADDITON = 'backAddition',
  FEONT_ADDITON = 'frontAddition',
  SIDE_ADDITON = 'sideAddition',
  /** For every row towards the heroes, and away from them. */
  NEAR_ADDITON = 'nearAddition',
  FAR_ADDITON = 'farAddition',
  /** Chance of double damage. */
  FISSION = 'fission',
  FIRST_DAMAGE = 'firstDamage',
  /** Bullets that the hero adds to the volley. */
  ADD_HERO_BULLET = 'addHeroBullet',
  ADD_ICEODDS = 'addIceOdds',
  ICE_ADDITION = 'iceAddition',
  FIRE_ADDITION = 'fireAddition',
  FIRE_AOE = 'fireAOE',
  FIRE_FIRST_AOE = 'fireFirstAoe',
  ICE_FIRST_AOE = 'iceFirstAoe',
  WIND_FIRST_AOE = 'windFirstAoe',
  LIGHTNING_FIRST_AOE = 'lightningFirstAoe',
  ARROW_TRIPLE = 'arrowTriple',
  ARROW_DOUBLE = 'arrowDouble',
  /** More strikes of the chain. */
  EXTRAL_LIGHTNING = 'extraLightning',
  LIGHTNING_ADDITION = 'lightningAddition',
  /** Of a fashion's bullet: chance that the sword casts its magic. */
  FLAG_ODDS = 'flagOdds',
}
