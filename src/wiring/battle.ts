/*
 * Connects the hook sets of shell and interface to the battle's managers, so that those layers can
 * ask the battle without importing it. One call registers the battle summary and passes an object
 * of functions to `fill` for each set. Most of these functions fetch their manager when they are
 * called, so wiring does not need the managers' data to be ready.
 */
import { battleSummary } from '#battle/core/battleSummary';
import { ExcessiveComponent } from '#battle/core/ExcessiveComponent';
import { GameScene } from '#battle/core/GameScene';
import { timeBySpeed } from '#battle/core/SpeedManager';
import { BonusManager } from '#battle/heroes/BonusManager';
import { BulletManager } from '#battle/heroes/BulletManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { HeroSkillManager } from '#battle/heroes/HeroSkillManager';
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { summary } from '#engine';
import { battleSources } from '#shell/data/battleSources';
import { rewardHooks } from '#shell/data/rewardHooks';
import { worldHooks } from '#shell/data/worldHooks';
import { fill } from '#shell/events/hooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { uiHooks } from '#ui/uiHooks';

/** What shell and interface ask of the battle. */
export function wireBattle(): void {
  summary.register('battle', battleSummary);
  // A function rather than a constant, so that wiring itself does not fetch the manager.
  const heroes = () => HeroManager.getInstance();
  fill(battleSources, {
    teamAttack: () => heroes().getTeamAttack(),
    teamHp: () => heroes().getTeamHp(),
    teamScore: () => heroes().getTeamScore(),
    heroFlagDamage: () => heroes().getFlagDamageAdd(),
    heroBullets: () => heroes().getAddBulletByTeams(),
    bonusAttack: () => BonusManager.getInstance().data_all.getData_Attack_ADD(),
    bonusHp: () => BonusManager.getInstance().data_all.getData_Hp_ADD(),
    heroSkillHp: () => HeroSkillManager.getInstance().getHpPrecent(),
    isGuideLevel: () => GuideManager.getInstance().isGuideLevel(),
    randomBullet: () => BulletManager.getInstance().getRandBulletId(),
  });
  // Rewards need just the ids of the active heroes, not the hero objects.
  fill(rewardHooks, {
    ownedHeroes: () =>
      heroes()
        .getActiveHeros()
        .map(({ id }) => id),
    heroInfo: (id) => heroes().getInfoById(id),
  });
  fill(worldHooks, {
    gameType: () => LevelManager.getInstance().gameType,
    // Without an `ExcessiveComponent` the player counts as being at home.
    isHome: () => ExcessiveComponent.getInstance()?.isHome ?? true,
    checkSysGuide: () => GuideManager.getInstance().checkSysGuide(),
    isCanShowItemJump: () => GuideManager.getInstance().isCanShowItemJump(),
  });
  fill(uiHooks, {
    timeBySpeed,
    nextGuideStep: () => GuideManager.getInstance().reqNextStep(),
    beastGuideStep: (step) => GuideManager.getInstance().reqBeastGuideStep(step),
    // Sets a flag on the guide manager and opens nothing itself.
    pointAtDungeon: () => {
      GuideManager.getInstance().isNeedShowFubenFingle = true;
    },
    heroInfo: (id) => heroes().getInfoById(id),
  });
  // The two analytics functions are passed as they are, so they are read now and later run
  // detached from `AnalyseUtil`.
  fill(launchHooks, {
    // The stage is read at the time of the call, so it has to be known before the background is
    // preloaded.
    preloadHome: () => GameScene.preloadBackground(LevelManager.getInstance().level_normal.stage),
    doNewShebeiAnalytics: AnalyseUtil.doNewShebeiAnalytics,
    doNewPlayerAnalytics: AnalyseUtil.doNewPlayerAnalytics,
  });
}
