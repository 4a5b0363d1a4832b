/** Kinds of occupants. The values are stored with a run. */
export enum EEnemy_Type {
  MONSTER = 'monster',
  /** Covers 2 × 2 cells. */
  MONSTER_BIG = 'monster_big',
  /** Covers 3 × 3 cells. */
  BOSS = 'boss',
  SCENE_ITEM_BONUS = 'sceneItemBonus',
  SCENE_ITEM_STONE = 'sceneItemStone',
  SCENE_ITEM_STATICSTONE = 'sceneItemStaticStone',
  SCENE_ITEM_RANKBOSS = 'SCENE_ITEM_RANKBOSS',
  SCENE_ITEM_RANKMONSTER = 'SCENE_ITEM_RANKMONSTER',
  SCENE_ITEM_FLASHSTONE = 'sceneItemFlashStone',
  SCENE_ITEM_STONEWALL = 'sceneItemStoneWall',
  /** A box with bullets. */
  SCENE_ITEM_BOX = 'sceneItemBox',
  /** A cage with a hero. */
  SCENE_ITEM_CAGE = 'sceneItemCage',
  /** A totem of a beast skill. */
  SCENE_ITEM_TUTENG = 'sceneItemTuteng',
}

export enum EEnemy_Buff {
  Ice = 'Ice',
  Burn = 'Burn',
  /** Marked: takes more damage from every hit. */
  Biaoji = 'Biaoji',
  Dizzy = 'Dizzy',
  /** Berserk. */
  KuangBao = 'KuangBao',
  /** More damage taken from one element. */
  BeFlagAdd = 'BeFlagAdd',
  /** Disarmed: the next attack strikes the monster itself. */
  JiaoXie = 'JiaoXie',
}

export enum EEnemyMoveType {
  walk = 'walk',
  jump = 'jump',
  flash = 'flash',
  teleport = 'teleport',
  recluse = 'recluse',
}

export enum EEnemyAttackType {
  melee = 'melee',
  archer = 'archer',
  archerRange = 'archerRange',
}

export enum EEnemySpecialType {
  normal = 'normal',
  tombstone = 'tombstone',
  summoner = 'summoner',
  stone = 'stone',
  fission = 'fission',
  shield = 'shield',
  ghost = 'ghost',
  priest = 'priest',
}

/** Animation names of the enemy skeletons. */
export const EEnemy_Action = {
  Idle: 'idle',
  Attack: 'attack',
  beAttack: 'beattack',
  beAttack_1: 'beattack_1',
  dead: 'dead',
  Appear1: 'appear1_1',
  Appear2: 'appear1_2',
  Skill: 'effect1',
  Effect: 'effect',
  Effect1: 'effect_1',
  Effect2: 'effect_2',
  Effect3: 'effect_3',
  Hide1: 'hide_1',
  Hide2: 'hide_2',
  Show1: 'show_1',
  Show2: 'show_2',
} as const;

/** States of the frame-animation controls. */
export enum EEnemy_ClipState {
  SHOW = 0,
  WAIT = 1,
  HIT = 2,
  DIE = 3,
}

/** Ids by which spawn lists ask for a scene item instead of a monster. */
export const EnemyConst = {
  /** Fixed steps that the state `HIT` lasts. */
  CLIP_HIT_TIME: 3,
  ENEMY_ID_STONE: 9999,
  ENEMY_ID_STATICSTONE: 999,
  ENEMY_ID_STONEWALL: 998,
  ENEMY_ID_FLASHSTONE: 997,
  ENEMY_ID_BONUS: 9998,
  ENEMY_ID_BOX1: 9997,
  ENEMY_ID_Cage: 9996,
  ENEMY_ID_Tuteng: 9995,
  ENEMY_ID_RANKBOSS: 2000,
  ENEMY_ID_RANKMONSTER: 2001,
} as const;
