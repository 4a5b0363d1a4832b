/** Fixed numbers of the battlefield, in design pixels: origin at the centre of the field, y up. */
export const GameConsts = {
  CELL_NUM_X: 7,
  CELL_NUM_Y: 9,
  CELL_WIDTH: 98,

  /** The walls that bullets bounce off. */
  SCENE_LEFT: -343,
  SCENE_RIGHT: 343,
  SCENE_TOP: 441,
  /** Open edge: whatever passes it leaves the field. */
  SCENE_BOTTOM: -441,

  /** Y of the main hero and of the launch point. */
  HERO_Y: -540,
  /** Pixels a bullet travels in one fixed step. */
  BULLET_SPEED: 12.5,

  /** Where auto aim starts its search, and its fallback point. */
  AUTO_START_Y: 400,
  AUTO_END_X: 320,
  AUTO_END_Y: -480,

  /** Font size of the damage numbers of skills, magic and monsters. */
  HERO_ATTACK_TXT_SIZE: 30,

  COLOR_QUALITY_BLUE: '#0096FF',
  COLOR_QUALITY_PURPLE: '#FF00FF',
  COLOR_QUALITY_ORANGE: '#FF7900',
  COLOR_QUALITY_RED: '#ff0000',

  getHeroY(isMain = true): number {
    return isMain ? GameConsts.HERO_Y : GameConsts.HERO_Y - 100;
  },

  /** Colour (0xrrggbb) of an item quality; undefined for 0 and unknown qualities. */
  getColorByQuality(quality: number): number | undefined {
    const colors = [
      undefined,
      GameConsts.COLOR_QUALITY_BLUE,
      GameConsts.COLOR_QUALITY_PURPLE,
      GameConsts.COLOR_QUALITY_ORANGE,
      GameConsts.COLOR_QUALITY_RED,
      GameConsts.COLOR_QUALITY_ORANGE,
    ];
    const color = colors[quality];
    return color === undefined ? undefined : Number.parseInt(color.slice(1), 16);
  },
} as const;

/*
 * The strings below also occur in tables and saved games, so each name is both a constant and the union of its values:
 * a table row may say 'Ice' where the code says EFlag_Type.Ice.
 */

export const EGame_StageType = {
  /** At the camp: no battle. */
  HOME: 'home',
  NORMAL: 'normal',
  DAILY_CHALLENGE: 'dailyChallenge',
  DAILY_CLEAR: 'dailyClear',
  TOWER: 'tower',
  RANK: 'rank',
  /** Preview of a fashion skill. */
  PRESKILL: 'PRESKILL',
} as const;
export type EGame_StageType = (typeof EGame_StageType)[keyof typeof EGame_StageType];

export const EFlag_Type = {
  Physics: 'Physics',
  Ice: 'Ice',
  Fire: 'Fire',
  Wind: 'Wind',
  Lightning: 'Lightning',
  All: 'All',
} as const;
export type EFlag_Type = (typeof EFlag_Type)[keyof typeof EFlag_Type];

/** The side of a monster's cell that a hit strikes. */
export enum EDamage_Direction {
  /** From below, the side that faces the heroes. */
  front = 0,
  back = 1,
  flank = 2,
  /** From no side: magic, skills, area damage. */
  mind = 3,
}

/** Keys of attribute maps. `attack`, `hp` and the `…ValueAdd` are plain numbers, all others hundredths of a percent. */
export const EAttribute = {
  hp: 'hp',
  attack: 'attack',
  crit: 'crit',
  critDamage: 'critDamage',
  critDamageAdd: 'critDamageAdd',
  meleeMissOdds: 'meleeMissOdds',
  rangedMissOdds: 'rangedMissOdds',
  meleeBlockingOdds: 'meleeBlockingOdds',
  meleeBlockingValue: 'meleeBlockingValue',
  meleeBlockingValueAdd: 'meleeBlockingValueAdd',
  rangedBlockingOdds: 'rangedBlockingOdds',
  rangedBlockingValue: 'rangedBlockingValue',
  rangedBlockingValueAdd: 'rangedBlockingValueAdd',
  leechOdds: 'leechOdds',
  leechValue: 'leechValue',
  leechValueAdd: 'leechValueAdd',
  recoverHp: 'recoverHp',
  iceDmgAdd: 'iceDmgAdd',
  lightningDmgAdd: 'lightningDmgAdd',
  fireDmgAdd: 'fireDmgAdd',
  windDmgAdd: 'windDmgAdd',
  frozenOdds: 'frozenOdds',
  attackRate: 'attackRate',
  hpRate: 'hpRate',
} as const;
export type EAttribute = (typeof EAttribute)[keyof typeof EAttribute];

/** Reply codes that callers handle specially. */
export enum EGAME_ERROR_CODE {
  /** The run was entered already: the request ends silently. */
  INDEXERROR = 506,
  /** The server failed and changed nothing: the same request may succeed later. */
  BUSY = 507,
  /** Mail attachments do not fit: offer to dismantle equipment. */
  BAG_EQUIPMENT_NO_POSITION = 104124,
}
