/** The phases of a turn. */
export enum EGameControl_Step {
  /** The player aims. */
  WAIT = 0,
  /** Bullets are being launched or are in flight. */
  SHOOTING = 1,
  /** The bullets have been recalled. */
  RECOVING = 2,
  /** Drops are collected, then the enemies attack. */
  ENEMYATTACK = 3,
  /** The enemies move one row down. */
  SHOW_SCENE = 4,
  /** A new floor enters. */
  SHOW_ENEMY = 5,
  /** The heroes walk to their new positions. */
  HERO_MOVE = 6,
  /** The player picks a bonus. */
  BONUS = 7,
  /** A beast skill runs. */
  SKILL = 8,
  /** Partner or fashion skills run before the player aims. */
  HEROSKILL = 9,
  WIN = 10,
  /** Lost, being revived, or no battle at all. */
  LOST = 11,
}
