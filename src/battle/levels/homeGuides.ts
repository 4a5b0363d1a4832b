import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { hasPanel } from '#ui/panels/prefabName';
import { HeroManager } from '../heroes/HeroManager.ts';
import { EGuideStep } from './GuideConst.ts';
import type { GuideManager } from './GuideManager.ts';
import { guideHooks } from './guideHooks.ts';
import { LevelManager } from './LevelManager.ts';

/** A guide at the camp: the building that it is about answers the event. */
export interface HomeGuide {
  event: string;
  isDue(guide: GuideManager): boolean;
  /** Encouragements after a lost chapter would only disturb it. */
  isUndisturbed?: boolean;
  /** Step of the new-player analytics. */
  step?: number;
}

const TAVERN = 'HeroSummonPanel';
const HEROES = 'PrefabUI_HeroPanel';
const TRAINING = 'PrefabUI_TrainingCampMainPanel';
const EXPLORATION = 'PrefabUI_ExploreMainPanel';
const STATUE = 'PrefabUI_MythicalBeastPanel';
const DUNGEON = 'PrefabUI_StagePanel';

const newest = (): number => LevelManager.getInstance().level_normal.maxStage;
const hasPlayedSecond = (): boolean =>
  newest() > 2 || (newest() === 2 && LevelManager.getInstance().level_normal.maxLvl > 1);
const isOpen = (id: ESystem_ID): boolean => SystemManager.getInstance().isOpenSystem(id);
const canSeeBeasts = (): boolean => isOpen(ESystem_ID.MythicalBeast) && hasPanel(STATUE);
const at = (step: EGuideStep, more: () => boolean) => (guide: GuideManager) => guide.guideStep === step && more();

/** The level to which the first upgrades lead the second hero. */
const FIRST_LEVELS = 5;

/** In this order; the first that is due is given. None leads to a door behind which there is nothing. */
export const homeGuides: readonly HomeGuide[] = [
  {
    event: GameEvent.EVENT_GUIDE_UNLOCKHEROSUMMON,
    isDue: at(EGuideStep.GuideUnlockHeroSummon, () => newest() === 2 && hasPanel(TAVERN)),
  },
  {
    event: GameEvent.EVENT_GUIDE_HEROSUMMON,
    isDue: at(EGuideStep.GuideHeroSummon, () => newest() === 2 && hasPanel(TAVERN)),
  },
  {
    event: GameEvent.EVENT_GUIDE_HEROUPGRADE,
    step: 3200,
    isDue: at(EGuideStep.GuideHeroUpgrade, () => {
      const heroes = HeroManager.getInstance();
      const hero = heroes.data_all.teams[1]?.hero;
      return newest() === 2 && hasPanel(HEROES) && hero != null && hero.lv < FIRST_LEVELS;
    }),
  },
  {
    event: GameEvent.EVENT_GUIDE_UNLOCKTRAIN,
    isDue: at(EGuideStep.GuideUnlockTrain, () => hasPlayedSecond() && hasPanel(TRAINING)),
  },
  {
    event: GameEvent.EVENT_GUIDE_UNLOCKBEAST,
    isUndisturbed: true,
    isDue: (guide) => canSeeBeasts() && guide.beastGuideStep === 0,
  },
  {
    event: GameEvent.EVENT_GUIDE_BEASTSUMMON,
    isUndisturbed: true,
    isDue: (guide) =>
      canSeeBeasts() && guide.beastGuideStep === 1 && ItemManager.getInstance().hasEnough(EItemID.SummonVouchers, 1),
  },
  {
    event: GameEvent.EVENT_GUIDE_EQUIPMENT,
    isUndisturbed: true,
    isDue: (guide) =>
      isOpen(ESystem_ID.Equipment) &&
      hasPanel(STATUE) &&
      guide.equipmentGuideStep === 0 &&
      guideHooks.hasGuideEquipment(),
  },
  {
    event: GameEvent.EVENT_GUIDE_TRAINUPGRADE,
    isUndisturbed: true,
    isDue: at(EGuideStep.GuideTrainUpgrade, () => hasPlayedSecond() && hasPanel(TRAINING)),
  },
  {
    event: GameEvent.EVENT_GUIDE_HEROUPGRADE,
    isUndisturbed: true,
    step: 6400,
    isDue: (guide) => guide.guideStep === EGuideStep.GuideHeroTeam && newest() >= 2 && guide.hasHeroEquip(),
  },
  {
    event: GameEvent.EVENT_GUIDE_EXPLORE,
    isDue: (guide) =>
      isOpen(ESystem_ID.Explore) && hasPanel(EXPLORATION) && guide.getUnlockSystemGuideStepValue('guideExplore') === 0,
  },
  {
    event: GameEvent.EVENT_GUIDE_UNLOCKFUBEN,
    isUndisturbed: true,
    isDue: at(EGuideStep.GuideUnlockFuben, () => isOpen(ESystem_ID.Fuben) && hasPanel(DUNGEON)),
  },
];
