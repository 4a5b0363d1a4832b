export enum EBullet_State {
  NORMAL = 0,
  /** Flies back to the main hero and hits nothing. */
  RECOVER = 1,
}

/**
 * Effects that a bullet type gains by level. The values are keys of the bullet table; amounts are per mille by default.
 */
export enum EBulletEffect_Type {
  NORMAL = 'normal',
  ATTACK_ADDITON = 'attackAddition',
  /** Extra damage for hits from above, from below and from the side. */
  BACK_ADDITON = 'backAddition',
  FEONT_ADDITON = 'frontAddition',
  SIDE_ADDITON = 'sideAddition',
  /** Extra damage per row towards the heroes, and per row away from them. */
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
  /** Additional jumps of the chain lightning. */
  EXTRAL_LIGHTNING = 'extraLightning',
  LIGHTNING_ADDITION = 'lightningAddition',
  /** For a fashion's bullet: chance that the sword casts its magic. */
  FLAG_ODDS = 'flagOdds',
}
