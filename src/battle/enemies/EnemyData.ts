import type { EFlag_Type } from '#shell/data/GameConsts';
import { EEnemy_Type } from './EnemyConst.ts';

const MONSTERS: ReadonlySet<EEnemy_Type> = new Set([
  EEnemy_Type.MONSTER,
  EEnemy_Type.MONSTER_BIG,
  EEnemy_Type.BOSS,
  EEnemy_Type.SCENE_ITEM_RANKBOSS,
  EEnemy_Type.SCENE_ITEM_RANKMONSTER,
]);

/** A jumping boss never lands on these. */
const FIXTURES: ReadonlySet<EEnemy_Type> = new Set([
  EEnemy_Type.SCENE_ITEM_CAGE,
  EEnemy_Type.SCENE_ITEM_STONE,
  EEnemy_Type.SCENE_ITEM_STATICSTONE,
  EEnemy_Type.SCENE_ITEM_STONEWALL,
  EEnemy_Type.SCENE_ITEM_FLASHSTONE,
  EEnemy_Type.SCENE_ITEM_TUTENG,
]);

/** The state of one occupant of the grid. */
export class EnemyData {
  type: EEnemy_Type = EEnemy_Type.MONSTER;
  /** Unique within the run; used to count an occupant of several cells once. */
  entityId = 1;
  /** Row of the monster table, or one of the fixed ids of scene items. */
  id = 9;
  /** Skin of the skeleton. */
  frameId = 1;
  /** Cells covered: 1, 4 or 9. */
  cellCount = 1;
  /** Hit points and attack given by the mode, before the monster's own multipliers. */
  original_hp = 0;
  original_attack = 0;
  hp_total = 3000;
  hp_current = 1000;
  attack = 0;
  /** For a boss: the attack of an ordinary monster on its floor. */
  original_monster_attack = 0;
  /** It is the stage's boss or a piece split off from it. */
  isOwnerBoss = false;
  isSenior = false;
  isInvincible = false;
  /** Bullets pass through; splash and skills still reach it. */
  isInvisible = false;
  isFrozen = false;
  isDizzy = false;
  /** Disarmed: per mille of the player's attack that it deals to itself instead of attacking. */
  isJiaoxie = 0;
  /** Extra damage taken by element, per mille. */
  buffBeFlagAddMap: Partial<Record<EFlag_Type, number>> = {};
  /** Freeze resistance, per mille. */
  frozenAntibody = 35;
  /** Freeze attempts in this round: -1 none, 1 one succeeded, 2 all failed. */
  frozenAntibodyTempFlag = -1;
  isBurning = false;
  /** Extra damage taken, per mille. */
  biaojiValue = 0;
  /** Berserk: factor on its attack when above 1. */
  kuangbao = 0;
  /** Damage factor by element, per mille; 0 is immune. */
  beAttackFlagMul: Partial<Record<EFlag_Type, number>> = {};
  /** Leaves the grid and lands elsewhere at each scroll instead of walking down. */
  isJumpEnemy = false;
  /** No spawn effect. */
  ignoreShow = false;
  isDie = false;
  /** Spawned with a floor, not summoned or split off. Only such monsters drop loot. */
  isBorn = false;

  reset(): void {
    this.isDie = false;
    this.isInvincible = false;
    this.isInvisible = false;
    this.isBorn = false;
    this.isFrozen = false;
    this.isJumpEnemy = false;
    this.beAttackFlagMul = {};
  }

  isBoss(): boolean {
    return this.type === EEnemy_Type.BOSS || this.type === EEnemy_Type.SCENE_ITEM_RANKBOSS;
  }

  isMonster(): boolean {
    return MONSTERS.has(this.type);
  }

  /** Bullets bounce off it. */
  isObstacle(): boolean {
    return (
      !this.isDie &&
      !this.isInvisible &&
      this.type !== EEnemy_Type.SCENE_ITEM_BONUS &&
      this.type !== EEnemy_Type.SCENE_ITEM_BOX
    );
  }

  canNotBeJump(): boolean {
    return FIXTURES.has(this.type);
  }

  /** Whether bullets damage it and skills can target it. */
  canBeattack(): boolean {
    return this.canBeAdditionAttack() && !this.isInvisible;
  }

  /** Whether splash, skills, mines and burning damage it. */
  canBeAdditionAttack(): boolean {
    return !this.isDie && !this.isInvincible && this.isMonster();
  }

  isCanAttack(): boolean {
    return !this.isFrozen && !this.isDizzy;
  }
}
