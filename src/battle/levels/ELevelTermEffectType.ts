/** The effects of the daily challenge's terms (modifiers). In every other mode their value is 0. */
export const ELevelTermEffectType = {
  /** Extra damage of the element, per mille. */
  Lightning: 'Lightning',
  Ice: 'Ice',
  Fire: 'Fire',
  Wind: 'Wind',
  /** Extra hit points of the main hero, per mille. */
  TotalHp: 'TotalHp',
  /** Extra healing, per mille. */
  AddHp: 'AddHp',
  /** Extra volleys per turn. */
  AddShoot: 'AddShoot',
  AddBonusChoose: 'AddBonusChoose',
  /** Degrees by which a physical bullet splits at its first hit. */
  PhysicsAdd: 'PhysicsAdd',
  DamageAdd: 'DamageAdd',
  HeroSkillAdd: 'HeroSkillAdd',
  /** Extra damage taken by heroes, per mille. */
  EnemyDamageAdd: 'EnemyDamageAdd',
  EnemyNumAdd: 'EnemyNumAdd',
  /** Every bonus choice loses its first offer. */
  SubBonus: 'SubBonus',
  /** Extra enemy attack phases per turn. */
  EnemyAtkTimes: 'EnemyAtkTimes',
  EnemyRandomPoint: 'EnemyRandomPoint',
  /** Maximum random deviation of a rebound, in degrees. */
  ReboundRandom: 'ReboundRandom',
  /** Maximum random deviation of a launch, in degrees. */
  ShootRandom: 'ShootRandom',
  DenseFog: 'DenseFog',
  /** The launch direction is mirrored horizontally. */
  ShootBack: 'ShootBack',
  ShootLineHalf: 'ShootLineHalf',
  EnemyTotalHp: 'EnemyTotalHp',
  backDamage: 'backDamage',
  enemyDieAddHp: 'enemyDieAddHp',
  EnemyAddHpRound: 'EnemyAddHpRound',
} as const;
export type ELevelTermEffectType = (typeof ELevelTermEffectType)[keyof typeof ELevelTermEffectType];
