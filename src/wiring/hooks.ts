/*
 * Gathers the functions through which lower layers reach code above them: battle, features and
 * interface are imported here and handed down in groups. Typing the object as `HookSets` makes the
 * compiler report a hook that is missing or has the wrong shape. Most entries are thin functions
 * that fetch a singleton on each call, so building the object reads no game state. Others, such as
 * `managers`, `badgeRules` and the saved game's sections, are passed on as values. Several groups
 * share the same managers, so a change made through one hook can show in another.
 */
import { ExcessiveComponent } from '#battle/core/ExcessiveComponent';
import { GameScene } from '#battle/core/GameScene';
import { timeBySpeed } from '#battle/core/SpeedManager';
import { BonusManager } from '#battle/heroes/BonusManager';
import { BulletManager } from '#battle/heroes/BulletManager';
import { BeastSkillUtil } from '#battle/heroes/beasts/BeastSkillUtil';
import { HeroManager } from '#battle/heroes/HeroManager';
import { HeroSkillManager } from '#battle/heroes/HeroSkillManager';
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { ActivityManager } from '#features/activity/ActivityManager';
import { BeastManager } from '#features/beasts/BeastManager';
import { ExploreManager } from '#features/explore/ExploreManager';
import { FashionManager } from '#features/fashion/FashionManager';
import { HeroSummonData } from '#features/heroes/HeroSummonData';
import { TrainManager } from '#features/heroes/TrainManager';
import { EquipmentManager } from '#features/items/EquipmentManager';
import { MapManager } from '#features/map/MapManager';
import { StageManager } from '#features/modes/StageManager';
import { TitleManager } from '#features/profile/TitleManager';
import { RankCompetionManager } from '#features/rank/RankCompetionManager';
import { RankCompetionUtil } from '#features/rank/RankCompetionUtil';
import { FoundManager } from '#features/shop/FoundManager';
import { playAdVideo } from '#features/shop/playAdVideo';
import { ShopManager } from '#features/shop/ShopManager';
import { NewPlayerActiveManager } from '#features/social/NewPlayerActiveManager';
import { TaskManager } from '#features/social/TaskManager';
import { EItemID } from '#shell/data/ItemConst';
import type { HookSets } from '#shell/events/hooks';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { NodeCache } from '#ui/assets/NodeCache';
import { audioManager, playSound } from '#ui/audio';
import { injectRedPoints } from '#ui/badges/injectRedPoints';
import { ui } from '#ui/panels/ui';
import { badgeRules } from './badgeRules.ts';
import { entrances } from './entrances.ts';
import { homePopups } from './homePopups.ts';
import { managers } from './managers.ts';
import { daily, readingOrder, sections } from './savedGame.ts';

/**
 * The fund that both map hooks ask about, so that the button and its badge concern the same one.
 */
const CHAPTER_FUND = 4;

/**
 * Fetching each manager on use keeps this module from creating any while it loads, and no hook
 * holds on to an instance.
 */
const activities = () => ActivityManager.getInstance();
const beasts = () => BeastManager.getInstance();
const equipment = () => EquipmentManager.getInstance();
const fashions = () => FashionManager.getInstance();
const funds = () => FoundManager.getInstance();
const guide = () => GuideManager.getInstance();
const heroes = () => HeroManager.getInstance();
const shop = () => ShopManager.getInstance();
const tasks = () => TaskManager.getInstance();
const tavern = () => HeroSummonData.getInstance();
const titles = () => TitleManager.getInstance();

/** The implementation of every hook, from the lowest layer upwards. */
export const hooks: HookSets = {
  launch: {
    loadConf: () => LoaderManager.getInstance().loadConf(),
    managers,
    injectRedPoints,
    // The progress callback is passed through to the loader, which does the reporting.
    loadAllRes: (onProgress) => LoaderManager.getInstance().loadAllRes(onProgress),
    // Reads the current stage when called, so the level data must be in place by then.
    preloadHome: () => GameScene.preloadBackground(LevelManager.getInstance().level_normal.stage),
    prepareSounds: () => audioManager.prepareSounds(),
    playClick: () => playSound('ui_click'),
    doNewShebeiAnalytics: AnalyseUtil.doNewShebeiAnalytics,
    doNewPlayerAnalytics: AnalyseUtil.doNewPlayerAnalytics,
  },
  logout: {
    clearAudio: () => audioManager.clear(),
    clearNodes: () => NodeCache.Instance.clear(),
    clearPanels: () => ui.clear(),
  },
  savedGame: {
    sections,
    readingOrder,
    daily,
    // The braces keep the assignment's value from being returned.
    setAnalyticsUser: (id) => {
      AnalyseUtil.userId = id;
    },
  },
  battleSources: {
    teamAttack: () => heroes().getTeamAttack(),
    teamHp: () => heroes().getTeamHp(),
    teamScore: () => heroes().getTeamScore(),
    heroFlagDamage: () => heroes().getFlagDamageAdd(),
    heroBullets: () => heroes().getAddBulletByTeams(),
    // The caller chooses the attribute; the other sources here have a fixed meaning, so they take
    // no argument.
    talent: (type) => TrainManager.getInstance().getAttribute(type),
    trainScore: () => TrainManager.getInstance().score,
    altarAttack: () => beasts().getJitanAttack(),
    altarHp: () => beasts().getJitanHp(),
    beastScore: () => beasts().score,
    fashionScore: () => fashions().score,
    bonusAttack: () => BonusManager.getInstance().data_all.getData_Attack_ADD(),
    bonusHp: () => BonusManager.getInstance().data_all.getData_Hp_ADD(),
    heroSkillHp: () => HeroSkillManager.getInstance().getHpPrecent(),
    attributes: [
      () => equipment().RoleEquipAllFightAttrMap,
      () => fashions().fashionAllAttrMap,
      () => titles().attrMap,
      () => beasts().attrMap,
    ],
    isGuideLevel: () => guide().isGuideLevel(),
    randomBullet: () => BulletManager.getInstance().getRandBulletId(),
    bulletInfo: (id) => BulletManager.getInstance().data_all.getBulletInfo(id),
  },
  rewards: {
    sources: [
      { record: () => equipment().recordMap(), gains: () => equipment().getNewRewards() },
      {
        // Sources work in pairs: `record` notes the state beforehand and `gains` compares with it
        // later, so calling `gains` without a prior `record` has no proper basis.
        record: () => titles().recordCurTitleData(),
        // Titles come as title data and are turned into reward entries: a `configId` of 500001
        // becomes id 500001 with num 1.
        gains: () =>
          titles()
            .doCheckRewardTitleByRecords()
            .map(({ configId }) => ({ id: configId, num: 1 })),
      },
      { record() {}, gains: () => ExploreManager.getInstance().playerExploreData?.doCheckExtraReward() ?? [] },
      { record: () => activities().recordsCurNum(), gains: () => activities().doCheckRewardByRecords() },
    ],
    points: {
      // The amounts of these three items are point totals kept by the task managers, so they are
      // read there by item id.
      [EItemID.DailyTaskPoint]: () => tasks().dailyPoint,
      [EItemID.WeekTaskPoint]: () => tasks().weekPoint,
      [EItemID.SevenTaskPint]: () => NewPlayerActiveManager.getInstance().boxPoint,
    },
    activityItem: (id) => activities().getItemNum(id),
    // The active list is filtered by `isOwned`, so a hero that is active but not owned is left out
    // of the ids.
    ownedHeroes: () =>
      heroes()
        .getActiveHeros()
        .filter(({ isOwned }) => isOwned)
        .map(({ id }) => id),
    heroInfo: (id) => heroes().getInfoById(id),
  },
  cards: { privilege: (kind) => shop().getCardAttribute(kind), playAdVideo },
  world: {
    gameType: () => LevelManager.getInstance().gameType,
    // As long as no `ExcessiveComponent` exists, the answer is home.
    isHome: () => ExcessiveComponent.getInstance()?.isHome ?? true,
    checkSysGuide: () => guide().checkSysGuide(),
    isCanShowItemJump: () => guide().isCanShowItemJump(),
  },

  ui: {
    timeBySpeed,
    heroInfo: (id) => heroes().getInfoById(id),
    beastSkillText: (skillId, stage) => BeastSkillUtil.getSkillEffectStr(skillId, stage),
    // A title without info counts as not expired.
    isTitleTimeOver: (id) => titles().getTitleInfoByTitleId(id)?.isTitleTimeOver ?? false,
    // Clears the flag that the HUD's `setIsFallBack` sets, on the same first-payment object.
    dropOffers: () => shop().firstPayments.setIsFallBack(false),
    // `ready` is handed to the request, so the caller should continue there and not right after
    // this call.
    fetchTavern: (ready) => tavern().reqGacha(ready),
    nextGuideStep: () => guide().reqNextStep(),
    beastGuideStep: (step) => guide().reqBeastGuideStep(step),
    // Leaves a mark for the guide to act on; the caller sees no immediate effect.
    pointAtDungeon: () => {
      guide().isNeedShowFubenFingle = true;
    },
  },
  badges: { rules: badgeRules },

  battle: {
    upFashionId: () => fashions().UpFashionId,
    upFashionBulletId: () => fashions().upFashionBulletId,
    // Turns "nothing worn" and a missing flag alike into null, so the battle has one empty value
    // to check.
    fashionFlag: () => fashions().curRoleWearFashion?.c.flag ?? null,
    altar: () => {
      // The default covers a `stage` that is undefined, as before the altar's data exists: the
      // battle then sees stage 1. `site` has no default and may be undefined.
      const { stage = 1, site } = beasts().alterInfo;
      return { stage, site };
    },
    // Hands over the manager itself, so the battle reads its live state and not a copy.
    rankedSeason: () => RankCompetionManager.getInstance(),
    // Adds one use to the task count per call, so it should be called once for each beast skill.
    countBeastSkill: () => tasks().reqTaskRecord(ETaskCount.beastSkills, 1),
    checkTitleIdsInit: () => titles().checkTitleIdsInit(),
  },
  hud: {
    isOpenDoubleSpeed: () => shop().isOpenDoubleSpeed(),
    setIsFallBack: (isLost) => shop().firstPayments.setIsFallBack(isLost),
    isRecruitmentDue: () => tavern().checkNeedGuideByFall(),
    // The same check is also among the home popups, so the offer can be triggered from both
    // places.
    checkShowLimitGift: () => shop().limitGifts.checKShowLimitGift(),
    refreshIdle: () => MapManager.getInstance().reqGetInfo(),
  },
  entrances,
  guides: {
    homePopups,
    // The manager returns undefined when there is no such equipment; the guide needs only yes or
    // no.
    hasGuideEquipment: () => equipment().getGuideEquipmentInfo() !== undefined,
    hasRecruited: () => tavern().hasRecruited,
    hasTrained: () => TrainManager.getInstance().hasSpecial,
    // Asks about summons made, with a missing total counting as 0, whereas `hasBeast` looks at the
    // beasts active now.
    hasSummonedBeast: () => (beasts().summonInfo.total ?? 0) > 0,
    hasBeast: () => beasts().getActiveList().length > 0,
    // One explore entry is enough, whatever its state.
    isExploring: () => ExploreManager.getInstance().getAllExploreInfos().length > 0,
  },

  camp: { isDungeonRed: () => StageManager.getInstance().isRed() },
  heroes: { isFoundRed: (type) => funds().isFoundRed(type) },
  map: {
    isCardOnOffer: () => shop().isCardOnOffer(),
    // Uses the fund manager's own `isOpen`, while the home button lists the open ids, so the two
    // checks are separate calls.
    isFoundOpen: () => funds().isOpen(CHAPTER_FUND),
    isFoundRed: () => funds().isFoundRed(CHAPTER_FUND),
  },
  tasks: { openRankedSeason: () => RankCompetionUtil.openRankCompetionPanel() },
};
