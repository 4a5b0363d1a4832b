/** The guide that is due next. The values are stored on the server; later steps are larger. */
export enum EGuideStep {
  GuideFirstLevel = 1001,
  GuideUnlockHeroSummon = 2001,
  GuideHeroSummon = 3001,
  GuideHeroUpgrade = 4001,
  GuideUnlockTrain = 5001,
  GuideTrainUpgrade = 6001,
  GuideHeroTeam = 7001,
  GuideUnlockFuben = 8001,
  GuideEnd = 100000,
}

export const GuideQueue = Object.values(EGuideStep).filter((step): step is EGuideStep => typeof step === 'number');

export const GuideConst = {
  /** The level to which the tutorial upgrades a hero. */
  HeroUpgradeLevel: 5,
  /** Number of partners from which the team guide runs. */
  TeamHeroes: 3,
  /** Chapters from which guides run and features are offered. */
  UnlockHeroSummonStage: 2,
  UnlockTrainStage: 2,
  /** From this chapter on the training camp is open regardless of the tutorial step. */
  TrainAlwaysOpenStage: 4,
  UnlockPlayerIconStage: 5,
  /** Below this highest chapter, auto battle is available only in cleared chapters. */
  UnlockAutoFightStage: 50,
  /** The tower floor from which auto battle is available. */
  UnlockAutoFightTownStage: 200,
} as const;
