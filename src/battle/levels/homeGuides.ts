import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import type { EventTaking } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { HeroManager } from '../heroes/HeroManager.ts';
import { EGuideStep, GuideConst } from './GuideConst.ts';
import type { GuideManager } from './GuideManager.ts';
import { guideHooks } from './guideHooks.ts';
import { LevelManager } from './LevelManager.ts';

/** A guide of the camp. `GameBuildComponent` listens to its event. */
export interface HomeGuide {
  event: EventTaking<[]>;
  isDue(guide: GuideManager): boolean;
  /** Suppresses the offers that follow a lost chapter. */
  suppressesOffers?: boolean;
  /** Step of the new-player analytics. */
  step?: number;
}

const newest = (): number => LevelManager.getInstance().level_normal.maxStage;
const hasPlayedSecond = (): boolean =>
  newest() > 2 || (newest() === 2 && LevelManager.getInstance().level_normal.maxLvl > 1);
const isOpen = (id: ESystem_ID): boolean => SystemManager.getInstance().isOpenSystem(id);
const canSeeBeasts = (): boolean => isOpen(ESystem_ID.MythicalBeast);
const at = (step: EGuideStep, more: () => boolean) => (guide: GuideManager) => guide.guideStep === step && more();

/** The level of the hero that the tutorial upgrades: the second of the team. */
const pupilLevel = (): number => HeroManager.getInstance().data_all.teams[1]?.hero?.lv ?? 0;

/** Whether the goal of a tutorial step is met. The other steps end with their animation. */
export const goals: { readonly [step in EGuideStep]?: () => boolean } = {
  [EGuideStep.GuideFirstLevel]: () => newest() > 1,
  // The guides of the tavern and of the first level-ups run only in chapter 2.
  [EGuideStep.GuideUnlockHeroSummon]: () => newest() > 2,
  [EGuideStep.GuideHeroSummon]: () => newest() > 2 || guideHooks.hasRecruited(),
  [EGuideStep.GuideHeroUpgrade]: () => newest() > 2 || pupilLevel() >= GuideConst.HeroUpgradeLevel,
  [EGuideStep.GuideUnlockTrain]: () => newest() >= GuideConst.TrainAlwaysOpenStage,
  [EGuideStep.GuideTrainUpgrade]: () => guideHooks.hasTrained(),
  [EGuideStep.GuideHeroTeam]: () => {
    const heroes = HeroManager.getInstance();
    return heroes.getActiveHeros().length >= GuideConst.TeamHeroes && !heroes.data_all.teamRed();
  },
};

/** The same for the guides that store their own step: the key, the step and its goal. */
export const featureGoals: readonly [key: string, step: number, isMet: () => boolean][] = [
  ['guideBeast', 1, () => guideHooks.hasSummonedBeast()],
  ['guideBeast', 2, () => guideHooks.hasBeast()],
  ['guideExplore', 0, () => guideHooks.isExploring()],
];

/** The first one that is due is started. */
export const homeGuides: readonly HomeGuide[] = [
  {
    event: GameEvent.EVENT_GUIDE_UNLOCKHEROSUMMON,
    isDue: at(EGuideStep.GuideUnlockHeroSummon, () => newest() === 2),
  },
  {
    event: GameEvent.EVENT_GUIDE_HEROSUMMON,
    isDue: at(EGuideStep.GuideHeroSummon, () => newest() === 2),
  },
  {
    event: GameEvent.EVENT_GUIDE_HEROUPGRADE,
    step: 3200,
    isDue: at(EGuideStep.GuideHeroUpgrade, () => newest() === 2 && pupilLevel() > 0),
  },
  {
    event: GameEvent.EVENT_GUIDE_UNLOCKTRAIN,
    isDue: at(EGuideStep.GuideUnlockTrain, hasPlayedSecond),
  },
  {
    event: GameEvent.EVENT_GUIDE_UNLOCKBEAST,
    suppressesOffers: true,
    isDue: (guide) => canSeeBeasts() && guide.beastGuideStep === 0,
  },
  {
    event: GameEvent.EVENT_GUIDE_BEASTSUMMON,
    suppressesOffers: true,
    isDue: (guide) =>
      canSeeBeasts() && guide.beastGuideStep === 1 && ItemManager.getInstance().hasEnough(EItemID.SummonVouchers, 1),
  },
  {
    event: GameEvent.EVENT_GUIDE_EQUIPMENT,
    suppressesOffers: true,
    isDue: (guide) => isOpen(ESystem_ID.Equipment) && guide.equipmentGuideStep === 0 && guideHooks.hasGuideEquipment(),
  },
  {
    event: GameEvent.EVENT_GUIDE_TRAINUPGRADE,
    suppressesOffers: true,
    isDue: at(EGuideStep.GuideTrainUpgrade, hasPlayedSecond),
  },
  {
    event: GameEvent.EVENT_GUIDE_HEROUPGRADE,
    suppressesOffers: true,
    step: 6400,
    isDue: (guide) => guide.guideStep === EGuideStep.GuideHeroTeam && newest() >= 2 && guide.hasHeroEquip(),
  },
  {
    event: GameEvent.EVENT_GUIDE_EXPLORE,
    isDue: (guide) => isOpen(ESystem_ID.Explore) && guide.getUnlockSystemGuideStepValue('guideExplore') === 0,
  },
  {
    event: GameEvent.EVENT_GUIDE_UNLOCKFUBEN,
    suppressesOffers: true,
    isDue: at(EGuideStep.GuideUnlockFuben, () => isOpen(ESystem_ID.Fuben)),
  },
];
