/** Items that code refers to; all others exist only as rows of the table `Item`. */
export enum EItemID {
  GOLD = 1,
  DIAMOND = 2,
  BLUECOIN = 3,
  SYNKARYON = 4,
  /** Player experience; in reward lists only. */
  EXP = 5,
  STAMINA = 6,
  SiritStone = 7,
  SoulStone = 8,
  SummonVouchers = 9,
  SevenTaskPint = 10,
  Merit = 11,
  TowerVoucher = 12,
  RankVoucher = 13,
  ExploreGem2 = 14,
  ExploreGem3 = 15,
  ExploreGem4 = 16,
  ExploreQuickVoucher = 17,
  /** Reputation experience; in reward lists only. */
  ExploreExp = 19,
  WuhuiVoucher = 10001,
  WuhuiCoin = 10002,
  Shuijinxie = 10003,
  MeiliScore = 10004,
  LuckyCoin = 10005,
  HeroUpCoin = 102001,
  HeroStarCoin = 102002,
  DailyTaskPoint = 110001,
  WeekTaskPoint = 110002,
  CashCoupon = 120001,
}

/** Item types that code distinguishes. */
export enum EItemType {
  heroPart = 3,
  box = 5,
  beastPart = 6,
  task = 10,
  equipment = 12,
  fashion = 13,
  fashionGeneral = 14,
  title = 15,
  /** Treasure maps. */
  explore = 16,
}

/** Sources of items: the ids of the table `ItemJump`. */
export enum EItemJumpId {
  HeroSummon = 1,
  DailyClear = 2,
  DailyChallenge = 3,
  DailyShop = 4,
  Shop = 5,
  Task = 6,
  NormalFight = 7,
  StageBox = 8,
  BeastSummon = 9,
  Tower = 10,
  Tehui = 11,
}
