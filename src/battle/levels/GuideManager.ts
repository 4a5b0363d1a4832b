import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { ui } from '#ui/panels/ui';
import { hudHooks } from '../core/hudHooks.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { AnalyseUtil } from './AnalyseUtil.ts';
import { EGuideStep } from './GuideConst.ts';
import { GuideScript } from './GuideScript.ts';
import { guideHooks } from './guideHooks.ts';
import { type HomeGuide, homeGuides } from './homeGuides.ts';
import { LevelManager } from './LevelManager.ts';

/** Number of partners from which the team guide runs. */
const TEAM_GUIDE_HEROES = 3;
/**
 * How often a guide of the camp is started per login. Leaving its screen starts it again, so without a limit a guide that
 * cannot be completed would lock the player in.
 */
const MOST_ATTEMPTS = 3;

/** The tutorial: the scripted first chapter, then the guides of the camp. */
export class GuideManager extends GuideScript {
  static getInstance(): GuideManager {
    return singleton(GuideManager);
  }

  private readonly attempts = new Map<HomeGuide, number>();

  /** The first guides of the camp are done, so the fight button may be pointed at. */
  isReadyToFight(): boolean {
    return this.guideStep >= EGuideStep.GuideUnlockTrain;
  }

  /** Whether a shortage may offer to jump to the item's sources. */
  isCanShowItemJump(): boolean {
    return LevelManager.getInstance().level_normal.maxStage > 3 || this.guideStep > EGuideStep.GuideHeroTeam;
  }

  hasHeroEquip(): boolean {
    const heroes = HeroManager.getInstance();
    return heroes.data_all.hasEmptyTeamIndex() > 0 && heroes.getActiveHeros().length >= TEAM_GUIDE_HEROES;
  }

  /** In the camp: starts the first guide that is due, or else shows the pending pop-ups. */
  checkSysGuide(): void {
    eventer.emit(GameEvent.EVENT_GUIDE_SHOW_FIGHTFINGER);
    const due = homeGuides.find((one) => one.isDue(this) && (this.attempts.get(one) ?? 0) < MOST_ATTEMPTS);
    if (due) {
      if (!ui.hasOpen('PrefabsGame_GuideTouchView')) this.attempts.set(due, (this.attempts.get(due) ?? 0) + 1);
      if (due.step) AnalyseUtil.doNewPlayerAnalytics(due.step);
      eventer.emit(due.event);
      if (due.suppressesOffers) hudHooks.setIsFallBack(false);
      return;
    }
    SystemManager.getInstance().checkDoShowUnlockTip(() => {
      for (const popup of guideHooks.homePopups) popup();
    });
  }

  /** Called at logout. */
  clear(): void {
    this.dispose();
    this.hints.clear();
  }
}
