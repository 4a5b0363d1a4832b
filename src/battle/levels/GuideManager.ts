import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { hudHooks } from '../core/hudHooks.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { AnalyseUtil } from './AnalyseUtil.ts';
import { EGuideStep } from './GuideConst.ts';
import { GuideScript } from './GuideScript.ts';
import { guideHooks } from './guideHooks.ts';
import { homeGuides } from './homeGuides.ts';
import { LevelManager } from './LevelManager.ts';

/** Heroes besides the main one with which the lesson about the team makes sense. */
const TEAM_LESSON = 3;

/** The tutorial: the first chapter as a lesson, then one guide after another at the camp. */
export class GuideManager extends GuideScript {
  static getInstance(): GuideManager {
    return singleton(GuideManager);
  }

  /** The guides at the camp have come to where a fight is next. */
  isReadyToFight(): boolean {
    return this.guideStep >= EGuideStep.GuideUnlockTrain;
  }

  /** The player may be led to where an item can be had. */
  isCanShowItemJump(): boolean {
    return LevelManager.getInstance().level_normal.maxStage > 3 || this.guideStep > EGuideStep.GuideHeroTeam;
  }

  hasHeroEquip(): boolean {
    const heroes = HeroManager.getInstance();
    return heroes.data_all.hasEmptyTeamIndex() > 0 && heroes.getActiveHeros().length >= TEAM_LESSON;
  }

  /** At the camp: gives the first guide that is due, or lets what waits pop up. */
  checkSysGuide(): void {
    eventer.emit(GameEvent.EVENT_GUIDE_SHOW_FIGHTFINGER);
    const due = homeGuides.find((one) => one.isDue(this));
    if (due) {
      if (due.step) AnalyseUtil.doNewPlayerAnalytics(due.step);
      eventer.emit(due.event);
      if (due.isUndisturbed) hudHooks.setIsFallBack(false);
      return;
    }
    SystemManager.getInstance().checkDoShowUnlockTip(() => {
      for (const popup of guideHooks.homePopups) popup();
    });
  }

  /** The player logs out. */
  clear(): void {
    this.dispose();
    this.hints.clear();
  }
}
