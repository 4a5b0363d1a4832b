/** A word before a boss: that it comes, or who it is. */
export enum EnemyTipType {
  bossWarn = 0,
  boss = 1,
}
