import type { EFlag_Type } from '#shell/data/GameConsts';

/** What dealt the damage; the run statistics sum by it. */
export enum ILevelAnalyDamageType {
  bullet = 1,
  magic = 2,
  heroSkill = 3,
  beastSkill = 4,
  EnemyDie = 5,
  fashionSkill = 6,
}

/** The source of a hit, passed to the occupant and to the statistics. */
export interface DamageOpt {
  type: ILevelAnalyDamageType;
  flag: EFlag_Type;
  /** Id of the bullet type that struck; 0 and ids above 100 are the main hero's. */
  heroId?: number;
  /** The bullet was fired by the main hero. */
  isMainHeroBullet?: boolean;
  /** "Lightning", "Ice", "Fire" or "Arrow": which element magic struck. */
  magic?: string;
  /** The magic was triggered by a bullet, and counts for that bullet too. */
  isBullet?: boolean;
  skillId?: number;
}
