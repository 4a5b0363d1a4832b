import { game } from '#proto';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { netChannel } from '#shell/net/netChannel';
import { SaveManager } from '#shell/save/SaveManager';
import { DailyClearStageJson } from '#shell/tables/DailyClearStageJson';
import type { EndlessTowerFormationRow } from '#shell/tables/EndlessTowerFormationJson';
import { EndlessTowerJson } from '#shell/tables/EndlessTowerJson';
import { FashionJson } from '#shell/tables/FashionJson';
import { Language } from '#shell/text/Language';
import { playMusic } from '#ui/audio';
import { openThen } from '#ui/panels/openThen';
import { confirm } from '#ui/tips/confirm';
import { AutoManager } from '../core/AutoManager.ts';
import { battleClock } from '../core/BattleClock.ts';
import { battleHooks } from '../core/battleHooks.ts';
import { CellManager } from '../core/CellManager.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { ExcessiveComponent, type HeroPlaces } from '../core/ExcessiveComponent.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameManager } from '../core/GameManager.ts';
import { GameScene } from '../core/GameScene.ts';
import type { Occupant } from '../core/Occupant.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { FashionSkillManager } from '../heroes/FashionSkillManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { HeroSkillManager } from '../heroes/HeroSkillManager.ts';
import { behindCurtain } from './curtain.ts';
import { ELevelTermEffectType } from './ELevelTermEffectType.ts';
import { GuideManager } from './GuideManager.ts';
import type { Level_Base, RunSave, TopInfo } from './Level_Base.ts';
import type { Level_DailyChallenge } from './Level_DailyChallenge.ts';
import type { Level_DailyClear } from './Level_DailyClear.ts';
import type { Level_Normal } from './Level_Normal.ts';
import type { Level_PreSkill } from './Level_PreSkill.ts';
import type { Level_Rank } from './Level_Rank.ts';
import type { Level_Tower } from './Level_Tower.ts';
import { type RunResult, RunTracker, type TrackedRun } from './RunTracker.ts';

/** `CONTINUE_MAX_TIMER`: the revives of a run. */
const LevelConsts = { CONTINUE_MAX_TIMER: 1 } as const;

/** The key under which each mode's run is saved. */
const SAVED = {
  level_normal: EGame_StageType.NORMAL,
  level_dailyChallenge: EGame_StageType.DAILY_CHALLENGE,
  level_dailyClear: EGame_StageType.DAILY_CLEAR,
  level_tower: EGame_StageType.TOWER,
  level_rank: EGame_StageType.RANK,
} as const;
const SAVE_KEYS = Object.keys(SAVED) as (keyof typeof SAVED)[];

/** The daily clear uses the battle data of the daily challenge. */
const DATA_OF: { readonly [mode in EGame_StageType]?: EGame_StageType } = {
  [EGame_StageType.DAILY_CLEAR]: EGame_StageType.DAILY_CHALLENGE,
};

/** The chapter from which the tower has auto battle; the last one while there are fewer. */
const AUTO_TOWER_STAGE = 100;

/** The background of each difficulty of the daily challenge. */
const CHALLENGE_SCENES = [1, 6, 8];

/** `reType` of the revive after an advertisement, which restores half of the hit points. */
const AD_REVIVAL = 2;

interface LevelSave extends Partial<Record<keyof typeof SAVED, RunSave | null>> {
  gameType?: EGame_StageType;
  isShooted?: boolean;
  isAttackOver?: boolean;
  isCountdownDue?: boolean;
  shootNum?: number;
  isUnaimed?: boolean;
  run?: TrackedRun;
  /** The chapter shown at the camp. */
  campStage?: number;
}

/** Starts, resumes and ends every run. */
export class LevelManager {
  /**
   * The mode classes, set by `registerModes.ts`. The whole battle imports this file and the modes import the whole
   * battle, so importing them here would evaluate a subclass before `Level_Base` in some import orders.
   */
  static modes: {
    Level_Normal: typeof Level_Normal;
    Level_DailyChallenge: typeof Level_DailyChallenge;
    Level_DailyClear: typeof Level_DailyClear;
    Level_Tower: typeof Level_Tower;
    Level_Rank: typeof Level_Rank;
    Level_PreSkill: typeof Level_PreSkill;
  };

  static getInstance(): LevelManager {
    return singleton(LevelManager);
  }

  gameType: EGame_StageType = EGame_StageType.HOME;

  readonly level_normal = new LevelManager.modes.Level_Normal();
  readonly level_dailyChallenge = new LevelManager.modes.Level_DailyChallenge();
  readonly level_DailyClear = new LevelManager.modes.Level_DailyClear();
  readonly level_tower = new LevelManager.modes.Level_Tower();
  readonly level_rank = new LevelManager.modes.Level_Rank();
  readonly level_preSkill = new LevelManager.modes.Level_PreSkill();
  currentLevel: Level_Base = this.level_normal;
  readonly runs = new RunTracker(this);

  /** The volley of this turn was launched. */
  isShooted = false;
  /** After the volley the enemies have attacked, too. */
  isAttackOver = false;
  /** The snapshot predates this turn's cooldown countdown and its casts, so a resumed run repeats them. */
  isCountdownDue = false;

  /** The run has started but has not reached its first aim phase, so it can only be resumed from its beginning. */
  private isUnaimed = false;
  /** The saved run is not on the field yet, so the field must not be saved over it. */
  private isRestoring = false;

  /** Volleys and enemy attacks left in this turn. */
  private shootNum = 1;
  private enemyAttackNum = 0;
  private remSaveObj: LevelSave = {};

  parseConf(): void {
    this.runs.parseConf();
    netChannel.subscribeHttp(game.StageInfo, this.refreshStateInfo, this);
    netChannel.subscribeHttp(game.DailyChallenge, this.refreshDailyChallangeInfo, this);
    netChannel.subscribeHttp(game.ClearChallenge, this.refreshClearInfo, this);
    eventer.on(GameEvent.EVENT_REFRESH_TOWER, this.refreshTowerInfo, this);
    eventer.on(GameEvent.GAME_STEP_CHANGE, this.keepVictory, this);
  }

  private refreshStateInfo(push: game.StageInfo): void {
    this.level_normal.refreshInfo(push);
  }

  private refreshDailyChallangeInfo(push: game.DailyChallenge): void {
    this.level_dailyChallenge.refreshInfo(push);
  }

  private refreshClearInfo(push: game.ClearChallenge): void {
    this.level_DailyClear.refreshInfo(push);
  }

  private refreshTowerInfo(): void {
    this.level_tower.refreshInfo();
  }

  /** The controller of a mode; at the camp, that of the chapters. */
  private levelOf(mode: EGame_StageType): Level_Base {
    const special = [this.level_dailyChallenge, this.level_DailyClear, this.level_tower, this.level_rank];
    return special.find((level) => level.mode === mode) ?? this.level_normal;
  }

  // ---- start-up ----------------------------------------------------------------------------------------------------

  /** Decides what the game starts with: an unsettled result, the tutorial stage, an unfinished run, or the camp. */
  startInitLevel(): void {
    const { runs } = this;
    const guide = GuideManager.getInstance();
    guide.skipMetSteps();
    if (runs.result && runs.isOpen) {
      this.settleSaved(runs.result);
      return;
    }
    if (runs.unstarted) {
      this.gameType = runs.unstarted.mode;
      this.currentLevel = this.levelOf(this.gameType);
      this.currentLevel.entered(runs.unstarted.stage);
      this.isUnaimed = true;
    } else if (runs.result || !runs.isOpen || this.gameType === EGame_StageType.HOME) this.endRun();

    if (guide.isGuideLevel()) this.startTutorial();
    else if (this.gameType !== EGame_StageType.HOME && this.currentLevel.isCanContinue()) {
      this.BackHome(true, this.gameType);
    } else {
      this.BackHome();
      guide.checkSysGuide();
    }
  }

  /** Settles a run whose result had not reached the server, and shows its panel over the empty field. */
  private settleSaved(result: RunResult): void {
    const level = this.currentLevel;
    // Stopped until the player leaves the panel: `gameType` names the run, but there is no battle.
    GameManager.getInstance()?.pauseGame();
    this.showEmptyField();
    this.runs.settle(level, result, (data) => this.runs.openResult(level, data));
  }

  private startTutorial(): void {
    if (this.gameType === EGame_StageType.NORMAL) {
      this.changeChapterScene();
      this.continueFight(EGame_StageType.NORMAL);
      return;
    }
    this.showEmptyField();
    const start = (positions: HeroPlaces): void => this.gotoLevelNormal(positions);
    this.level_normal.reqEnterGame(() => ExcessiveComponent.getInstance().moveToFight2(start));
  }

  private showEmptyField(): void {
    const camera = ExcessiveComponent.getInstance();
    this.changeChapterScene();
    camera.doJumptoHome();
    eventer.emit(GameEvent.EVENT_HIDEUI_HOME);
    camera.changeCameraToFight();
    eventer.emit(GameEvent.EVENT_LEVEL_CHANGE);
  }

  /** Shows the camp; with `askContinue`, offers to resume the saved run of `mode` there. */
  BackHome(askContinue = false, mode: EGame_StageType = EGame_StageType.NORMAL): void {
    if (!askContinue) {
      this.currentLevel = this.level_normal;
      this.endRun();
    }
    this.changeChapterScene();
    playMusic('bgm');
    ExcessiveComponent.getInstance().doJumptoHome();
    eventer.emit(GameEvent.EVENT_LEVEL_CHANGE);
    if (askContinue) this.askContinue(mode);
    else SaveManager.getInstance().saveGame();
  }

  private async askContinue(mode: EGame_StageType): Promise<void> {
    const save = SaveManager.getInstance();
    save.canSave = false; // the saved run must survive a restart during the question
    const answer = await confirm({
      title: Language.getStrByStr('继续战斗'),
      text: Language.getStrByStr('有未完成的战斗，是否继续？'),
    });
    save.canSave = true;
    if (answer === 'yes') {
      this.continueFight(mode);
      return;
    }
    this.endRun();
    save.saveGame();
    GuideManager.getInstance().checkSysGuide();
  }

  private continueFight(mode: EGame_StageType): void {
    const fresh = this.isUnaimed;
    this.levelOf(mode).isReqStart = true; // older saves cleared it before the server had the result
    eventer.emit(GameEvent.EVENT_HIDEUI_HOME);
    if (mode === EGame_StageType.TOWER) this.gotoLevelTower(fresh);
    else if (mode === EGame_StageType.RANK) {
      battleHooks.rankedSeason().checkNeedGetMatchData(); // the result panel compares ranks
      this.gotoLevelRank(fresh);
    } else if (mode === EGame_StageType.DAILY_CLEAR) this.gotoLevelDailyClear(fresh);
    else if (mode === EGame_StageType.DAILY_CHALLENGE) this.gotoLevelDailyChallenge(fresh);
    else {
      ExcessiveComponent.getInstance().doJumptoFight();
      this.startLevel_Normal(this.level_normal.stage, fresh);
    }
  }

  // ---- backgrounds -------------------------------------------------------------------------------------------------

  private changeChapterScene(): void {
    GameScene.getInstance()?.changeBackground(EGame_StageType.NORMAL, this.level_normal.stage);
  }

  private changeLevelDailyChallengeScene(): void {
    const level = this.level_dailyChallenge;
    const scene = CHALLENGE_SCENES[(level.proxy?.difficulty ?? 1) - 1] ?? 1;
    level.setSceneId(scene);
    GameScene.getInstance()?.changeBackground(EGame_StageType.DAILY_CHALLENGE, scene);
  }

  private changeLevelDailyClearScene(): void {
    const scene = DailyClearStageJson.getData(this.level_DailyClear.stage)?.scene;
    GameScene.getInstance()?.changeBackground(EGame_StageType.DAILY_CLEAR, scene);
  }

  private changeLevelTowerScene(floor: number): void {
    GameScene.getInstance()?.changeBackground(EGame_StageType.TOWER, EndlessTowerJson.getData(floor)?.scene);
  }

  // ---- entering the field ------------------------------------------------------------------------------------------

  /** Starts the selected chapter, with the heroes at the positions that they walked to. */
  gotoLevelNormal(positions: HeroPlaces = new Map()): void {
    this.startLevel_Normal(this.level_normal.stage, true);
    if (GuideManager.getInstance().isGuideLevel()) return; // the tutorial positions the hero itself
    placeHeroes(positions);
  }

  /** Starts the tower's current floor. With `walks`, here and below, the heroes walk in from the camp. */
  gotoLevelTower(fresh = true, walks = false): void {
    const { floor } = this.level_tower;
    this.level_tower.testFormation = null;
    this.changeLevelTowerScene(floor);
    enterField(walks, () => this.startLevel_Tower(floor, fresh));
  }

  /** Tests a formation from the editor on a floor. The run is unknown to the server and cannot be resumed. */
  gotoTestTower(floor: number, formation: EndlessTowerFormationRow): void {
    Object.assign(this.level_tower, { testFormation: formation, isReqStart: false, _battleVersion: '' });
    this.changeLevelTowerScene(floor);
    enterField(this.gameType === EGame_StageType.HOME, () => this.startLevel_Tower(floor, true));
  }

  gotoLevelDailyChallenge(fresh = true, walks = false): void {
    this.changeLevelDailyChallengeScene();
    enterField(walks, () => this.startLevel_DailyChallenge(this.level_dailyChallenge.stage, fresh));
  }

  gotoLevelDailyClear(fresh = true, walks = false): void {
    this.changeLevelDailyClearScene();
    enterField(walks, () => this.startLevel_DailyClear(this.level_DailyClear.stage, fresh));
  }

  gotoLevelRank(fresh = true, walks = false): void {
    GameScene.getInstance()?.changeBackground(EGame_StageType.RANK, this.level_rank.sceneId);
    enterField(walks, () => this.startLevel_Rank(fresh));
  }

  /** Starts the preview of a list of fashion skills or, without a list, advances it to the next skill in a loop. */
  gotoLevelPreSkill(changeBackground = false, skillIds?: readonly number[]): void {
    const level = this.level_preSkill;
    const skill = level.nextSkill(skillIds);
    if (changeBackground) GameScene.getInstance()?.changeBackground(EGame_StageType.PRESKILL, level.sceneId);
    this.enemyAttackNum = 0;
    GameManager.getInstance()?.resumeGame();
    GameManager.getInstance()?.clearAll();
    FashionSkillManager.getInstance().setPreSkill(skill);
    this.gameType = EGame_StageType.PRESKILL;
    this.currentLevel = level;
    GameData.getInstance().changeData(EGame_StageType.PRESKILL);
    this.resetShootNum();
    level.analytics.reset();
    GameData.getInstance().resetBulletInfo();
    const fashion = FashionJson.jsonData.find(({ skillId }) => skillId === skill);
    HeroManager.getInstance().newMainHero(fashion?.id).setDir(true);
    level.startGame();
    GameControl.getInstance().wait(true);
  }

  /** Ends the skill preview and restores the camp. */
  backHomeByPreSkill(): void {
    GameManager.getInstance()?.clearAll();
    FashionSkillManager.getInstance().setPreSkill(null);
    this.changeChapterScene();
    ExcessiveComponent.getInstance().doJumptoHome();
    this.gameType = EGame_StageType.HOME;
    this.currentLevel = this.level_normal;
  }

  // ---- starting a run ----------------------------------------------------------------------------------------------

  startLevel_Normal(stage: number, fresh: boolean): void {
    const level = this.level_normal;
    const resumed = this.startRun(EGame_StageType.NORMAL, stage, fresh);
    if (!resumed) AutoManager.getInstance().setAuto(level.cleared >= stage);
  }

  get hasAutoTower(): boolean {
    const { maxStage } = this.level_normal;
    return maxStage >= Math.min(AUTO_TOWER_STAGE, this.level_normal.getTotalStage());
  }

  /** Auto battle stays on between chained floors. */
  startLevel_Tower(floor: number, fresh: boolean): void {
    if (!this.level_tower.isAutoNext || !this.hasAutoTower) AutoManager.getInstance().setAuto(false);
    this.startRun(EGame_StageType.TOWER, floor, fresh);
  }

  startLevel_DailyChallenge(stage: number, fresh: boolean): void {
    AutoManager.getInstance().setAuto(false);
    this.startRun(EGame_StageType.DAILY_CHALLENGE, stage, fresh);
  }

  startLevel_DailyClear(stage: number, fresh: boolean): void {
    AutoManager.getInstance().setAuto(false);
    this.startRun(EGame_StageType.DAILY_CLEAR, stage, fresh);
  }

  startLevel_Rank(fresh: boolean): void {
    AutoManager.getInstance().setAuto(false);
    this.startRun(EGame_StageType.RANK, 1, fresh);
    this.level_rank.start();
  }

  /** Starts or resumes a run of any mode. Returns true if it was resumed. */
  private startRun(mode: EGame_StageType, stage: number, fresh: boolean): boolean {
    const level = this.levelOf(mode);
    this.enemyAttackNum = 0;
    const loop = GameManager.getInstance();
    loop?.resumeGame();
    loop?.clearAll();
    if (fresh) level.clearSaveObj();
    this.gameType = mode;
    this.currentLevel = level;
    const resumed = level.remSaveObj !== null;
    GameData.getInstance().changeData(DATA_OF[mode] ?? mode); // first: the restored buffs modify these data
    if (resumed) level.resumeFromSaveObj();
    level.startById(stage, resumed);
    GameData.getInstance().resetAttibute();
    this.isUnaimed = !resumed;
    this.isRestoring = false;
    this.runs.started();
    if (resumed) this.resume();
    else {
      this.begin();
      this.resetSaveObj();
    }
    level.showCloud();
    eventer.emit(GameEvent.EVENT_LEVEL_CHANGE);
    eventer.emit(GameEvent.EVENT_CHANGE_GAMEDATA);
    SaveManager.getInstance().saveGame();
    return resumed;
  }

  /** Sets up the heroes and the first floor of a new run. */
  private begin(): void {
    const level = this.currentLevel;
    const heroes = HeroManager.getInstance();
    this.resetShootNum();
    level.continueTimer = level.canRevive ? LevelConsts.CONTINUE_MAX_TIMER : 0;
    level.analytics.reset();
    GameData.getInstance().resetBulletInfo();
    heroes.newMainHero();
    heroes.readFightHeros();
    level.readyEnemy();
    GameControl.getInstance().addEnemy(true);
  }

  /** Continues from the last snapshot. A volley that was launched since counts as spent. */
  private resume(): void {
    const control = GameControl.getInstance();
    AutoManager.getInstance().setAuto(false);
    GameData.getInstance().resetBulletByLoadGame();
    GuideManager.getInstance().continueGame();
    BonusManager.getInstance().data_all.continueGame();
    CellManager.getInstance().continueGame();
    const hero = HeroManager.getInstance().mainHero;
    const isDead = hero?.data.isDead();
    if (isDead && this.currentLevel.continueTimer > 0 && this.runs.revival > 0) {
      // The server granted a revive, and the page was closed before the next aim phase.
      control.changeStep(EGameControl_Step.LOST);
      control.contiueGame(this.runs.revival === AD_REVIVAL);
    } else if (isDead && HeroSkillManager.getInstance().isCanRelife()) hero?.fall();
    else if (isDead || this.currentLevel.isOver()) this.doLost();
    else if (this.isShooted && this.isAttackOver) {
      control.changeStep(EGameControl_Step.ENEMYATTACK);
      control.finishAttack();
    } else if (this.isShooted) {
      control.changeStep(EGameControl_Step.SHOOTING);
      control.checkShootOver();
    } else if (this.isCountdownDue && control.waitBonusNum > 0) control.startBonus();
    else control.wait(!this.isCountdownDue, false);
    eventer.emit(GameEvent.EVENT_BULLET_CHANGE, 2);
  }

  // ---- returning to the camp ---------------------------------------------------------------------------------------

  /** Leaves the battle for the camp. With `walks`, the heroes return from a chapter on foot. */
  startLevel_NormalBack(mode: EGame_StageType = EGame_StageType.NORMAL, walks = true): void {
    const loop = GameManager.getInstance();
    loop?.resumeGame();
    this.endRun();
    if (walks && mode === EGame_StageType.NORMAL) ExcessiveComponent.getInstance().moveToHome();
    else this.BackHome();
    loop?.clearAll();
    SaveManager.getInstance().saveGame();
  }

  /** After the newest chapter is won, plays the walk on the map and shows the next chapter's camp. */
  gotoNextStage(onLeave?: () => void): void {
    const arrive = (): void => {
      onLeave?.();
      const loop = GameManager.getInstance();
      loop?.resumeGame();
      loop?.clearAll();
      this.level_normal.sysStage();
      this.BackHome();
      ExcessiveComponent.getInstance().moveToNewStage();
    };
    openThen((cb) => ({ panel: 'Prefab_MapNormal', data: { type: 1, cb } }), arrive);
  }

  /** Returns to the camp without a result panel, after the server refused the result. */
  doLossBackHome(): void {
    DropItemManager.getInstance().clearDropHeroInfo();
    behindCurtain(() => {
      const loop = GameManager.getInstance();
      loop?.resumeGame();
      loop?.clearAll();
      this.BackHome();
    });
  }

  private endRun(): void {
    this.gameType = EGame_StageType.HOME;
    this.runs.leave();
  }

  // ---- the turn ----------------------------------------------------------------------------------------------------

  resetShootNum(): void {
    this.shootNum = 1 + this.currentLevel.getTermEffectValue(ELevelTermEffectType.AddShoot);
  }

  getShootNum(): number {
    return this.shootNum;
  }

  /** Counts a launched volley as spent, also in the saved run, whose snapshot predates it. */
  subShootNum(): void {
    this.shootNum--;
    this.isShooted = true;
    this.isAttackOver = false;
    Object.assign(this.remSaveObj, { isShooted: true, isAttackOver: false, shootNum: this.shootNum });
  }

  resetEnemyAttackNum(): void {
    this.enemyAttackNum = 1 + this.currentLevel.getTermEffectValue(ELevelTermEffectType.EnemyAtkTimes);
  }

  getEnemyAttackNum(): number {
    return this.enemyAttackNum;
  }

  subEnemyAttackNum(): void {
    this.enemyAttackNum--;
  }

  removeEnemyAttack(): void {
    this.enemyAttackNum = 0;
  }

  nextFloor(): void {
    this.currentLevel.nextFloor();
    eventer.emit(GameEvent.EVENT_LEVEL_CHANGE);
  }

  addEnemy(): void {
    this.currentLevel.addEnemy();
  }

  checkBossWarn(then: () => void): void {
    this.currentLevel.checkBossWarn(then);
  }

  doBossKilled(enemy: Occupant): void {
    this.currentLevel.doBossKilled(enemy);
  }

  doMonsterKilled(enemy: Occupant): void {
    this.currentLevel.doMonsterKilled(enemy);
  }

  getTopInfoStrs(): TopInfo {
    return this.currentLevel.getTopInfoStrs();
  }

  // ---- end of a run ------------------------------------------------------------------------------------------------

  /** Saves a victory as soon as it is decided: its animation takes seconds, and the last snapshot has the enemies alive. */
  private keepVictory(): void {
    const level = this.currentLevel;
    if (GameControl.getInstance().step !== EGameControl_Step.WIN || !level.isReqStart) return;
    // One step later, when the kill that decided it has been counted.
    battleClock.after(0, () => this.runs.keep(level.getResult(1)));
  }

  doWin(): void {
    if (this.gameType === EGame_StageType.PRESKILL) {
      this.gotoLevelPreSkill();
      return;
    }
    this.currentLevel.doWin();
    SaveManager.getInstance().saveGame();
  }

  /** Offers a revive if one is left; otherwise the run is lost. */
  preLost(): void {
    if (this.currentLevel.continueTimer > 0) GameControl.getInstance().turn.ask({ panel: 'PrefabUI_Continue_Normal' });
    else this.doLost();
  }

  doLost(): void {
    GameControl.getInstance().confirmLoss();
    this.currentLevel.doLost();
    SaveManager.getInstance().saveGame();
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  /** The daily counters of the modes are kept by the server. */
  newDay(): void {}

  /** Takes a snapshot of the battle when it is at rest; in between, the last snapshot is kept. */
  beforeSave(): void {
    const control = GameControl.getInstance();
    if (this.isRestoring || !control.isAtRest) return;
    if (control.step === EGameControl_Step.WAIT) this.isUnaimed = false;
    this.resetSaveObj();
  }

  getSaveObj(): LevelSave {
    const { gameType, isUnaimed } = this;
    return { ...this.remSaveObj, gameType, isUnaimed, run: this.runs.getSaveObj(), campStage: this.level_normal.stage };
  }

  resetSaveObj(): void {
    if (this.gameType !== EGame_StageType.HOME) this.currentLevel.resetSaveObj();
    const { isShooted, isAttackOver, isCountdownDue, shootNum } = this;
    const runs = Object.fromEntries(SAVE_KEYS.map((key) => [key, this.levelOf(SAVED[key]).getSaveObj()]));
    // Cloned, because the snapshots share objects with the live battle.
    this.remSaveObj = structuredClone({ isShooted, isAttackOver, isCountdownDue, shootNum, ...runs });
  }

  setSaveObj(save?: LevelSave): void {
    if (!save) {
      this.level_normal.sysStage();
      return;
    }
    this.remSaveObj = structuredClone(save);
    this.isShooted = save.isShooted ?? false;
    this.isAttackOver = save.isAttackOver ?? false;
    this.isCountdownDue = save.isCountdownDue ?? false;
    this.shootNum = save.shootNum ?? 1;
    this.isUnaimed = save.isUnaimed ?? false;
    const { gameType = EGame_StageType.HOME } = save;
    this.gameType = Object.values<EGame_StageType>(SAVED).includes(gameType) ? gameType : EGame_StageType.HOME;
    this.currentLevel = this.levelOf(this.gameType);
    for (const key of SAVE_KEYS) this.levelOf(SAVED[key]).setSaveObj(save[key]);
    this.runs.setSaveObj(save.run);
    this.isRestoring = true;
    // A chapter run that can go on has selected its own chapter.
    if (this.gameType === EGame_StageType.NORMAL && this.runs.isOpen && this.level_normal.isCanContinue()) return;
    this.level_normal.restoreCamp(save.campStage ?? (save.level_normal ? this.level_normal.stage : undefined));
  }
}

/** Brings the heroes to the field, on foot or at once, and then starts the run. */
function enterField(walks: boolean, start: () => void): void {
  const camera = ExcessiveComponent.getInstance();
  if (!walks) {
    camera.doJumptoFight();
    start();
    return;
  }
  camera.moveToFight2((positions) => {
    start();
    placeHeroes(positions);
  });
}

function placeHeroes(positions: HeroPlaces): void {
  for (const hero of HeroManager.getInstance().data_all.heros) {
    const position = positions.get(hero.data.id);
    if (position) hero.node.setPosition(position.x, position.y);
  }
}
