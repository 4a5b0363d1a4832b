export enum EChatContentType {
  onlyText = 1,
  onlyEmoji = 2,
}

/** Values of the `type` column of the `Marquee` table. */
export enum ENoticeType {
  getRedQualityHero = 1,
  getRedQualityBeast = 2,
  getRankReward = 3,
  getSpecialLevel = 4,
}
