/** The kind of boss banner: a warning one floor ahead, or the boss's introduction. */
export enum EnemyTipType {
  bossWarn = 0,
  boss = 1,
}
