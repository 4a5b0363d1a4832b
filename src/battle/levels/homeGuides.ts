import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import type { EventTaking } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { HeroManager } from '../heroes/HeroManager.ts';
import { EGuideStep } from './GuideConst.ts';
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

/** The level to which the upgrade guide takes the second hero. */
const FIRST_LEVELS = 5;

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
    isDue: at(EGuideStep.GuideHeroUpgrade, () => {
      const heroes = HeroManager.getInstance();
      const hero = heroes.data_all.teams[1]?.hero;
      return newest() === 2 && hero != null && hero.lv < FIRST_LEVELS;
    }),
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
