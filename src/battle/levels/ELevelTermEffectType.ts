/** Special rules of a daily challenge; every other mode answers 0 for all of them. */
export const ELevelTermEffectType = {
  /** Damage of the element, per mille. */
  Lightning: 'Lightning',
  Ice: 'Ice',
  Fire: 'Fire',
  Wind: 'Wind',
  /** The main hero's hit points, per mille. */
  TotalHp: 'TotalHp',
  /** Healing, per mille. */
  AddHp: 'AddHp',
  /** More volleys a turn. */
  AddShoot: 'AddShoot',
  AddBonusChoose: 'AddBonusChoose',
  /** Degrees by which a physical bullet splits at its first hit. */
  PhysicsAdd: 'PhysicsAdd',
  DamageAdd: 'DamageAdd',
  HeroSkillAdd: 'HeroSkillAdd',
  /** Damage taken by heroes, per mille. */
  EnemyDamageAdd: 'EnemyDamageAdd',
  EnemyNumAdd: 'EnemyNumAdd',
  /** Every offer of bonuses loses its first. */
  SubBonus: 'SubBonus',
  /** More enemy attacks a turn. */
  EnemyAtkTimes: 'EnemyAtkTimes',
  EnemyRandomPoint: 'EnemyRandomPoint',
  /** Degrees by which every rebound strays. */
  ReboundRandom: 'ReboundRandom',
  /** Degrees by which every launch strays. */
  ShootRandom: 'ShootRandom',
  DenseFog: 'DenseFog',
  /** The volley leaves mirrored. */
  ShootBack: 'ShootBack',
  ShootLineHalf: 'ShootLineHalf',
  EnemyTotalHp: 'EnemyTotalHp',
  backDamage: 'backDamage',
  enemyDieAddHp: 'enemyDieAddHp',
  EnemyAddHpRound: 'EnemyAddHpRound',
} as const;
export type ELevelTermEffectType = (typeof ELevelTermEffectType)[keyof typeof ELevelTermEffectType];
