import type { Node, Point } from '#engine';
import { EGame_StageType, GameConsts } from '#shell/data/GameConsts';
import { SystemManager } from '#shell/data/SystemManager';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { time } from '#shell/net/time';
import { SysJson } from '#shell/tables/SysJson';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { CellManager } from '../core/CellManager.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { hudHooks } from '../core/hudHooks.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EEnemy_Type } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { AnalyseUtil } from './AnalyseUtil.ts';
import { EGuideStep, GuideConst } from './GuideConst.ts';
import { GuideHints } from './GuideHints.ts';
import { GuideRecord } from './GuideRecord.ts';
import { guideHooks } from './guideHooks.ts';
import { mustTap, pointAt, say } from './guidePanels.ts';
import { featureGoals, goals, type HomeGuide, homeGuides } from './homeGuides.ts';
import { LevelManager } from './LevelManager.ts';

/** The cell of the first monster and the first box. */
const STAGE_CELL = { column: 3, row: 1 };
const FIRST_MONSTER = { id: 11, hp: 100 };
/** Releasing below this y cancels the shot. */
const CANCEL_Y = GameConsts.HERO_Y - 100;
/** Offset from a hero's node up to its head, for the spotlight. */
const HEAD = 60;
/** Seconds for which a touch must be held to count as aiming while the shooting hint is shown. */
const HOLD = 0.3;
/** The floor on which the speed button is introduced. */
const SPEED_FLOOR = 7;
/** Steps of the new-player analytics by floor, from floor 3. */
const FLOOR_STEPS = [900, 1000, 1100, 1200, 1300, 1500, 1600, 1700, 1800, 1900, 2000, 2100, 2200];
/** Row of the table `Sys` with the hero's x and the required angle for the first boss. */
const BOSS_GUIDE_ROW = 7;
/** Degrees by which the aim may miss. */
const TOLERANCE = 8;

/**
 * How often a guide of the camp is started per login. Leaving its screen starts it again, so without a limit a guide that
 * cannot be completed would lock the player in.
 */
const MOST_ATTEMPTS = 3;

const reportStep = (step: number): void => AnalyseUtil.doNewPlayerAnalytics(step);

/**
 * The tutorial. In the scripted first chapter the turn machine calls its hooks, which show dialogues and hints or take over
 * the turn. After that it starts the guides of the camp.
 */
export class GuideManager extends GuideRecord {
  static getInstance(): GuideManager {
    return singleton(GuideManager);
  }

  private readonly attempts = new Map<HomeGuide, number>();
  private readonly hints = new GuideHints();
  private _isGuideShootWaitTime = false;
  private delays: Disposable[] = [];

  private get level() {
    return LevelManager.getInstance().level_normal;
  }

  private get floor(): number {
    return this.level.data.currentLevel;
  }

  private get stageCell(): GameCell {
    return CellManager.getInstance().getCellByIndex(STAGE_CELL.column, STAGE_CELL.row) as GameCell;
  }

  private showTipAtStage(text: string): void {
    const { pos_X, pos_Y } = this.stageCell;
    this.hints.showTipAt({ x: pos_X, y: pos_Y }, Language.getStrByStr(text));
  }

  private later(seconds: number, work: () => void): void {
    time.setTimeout(work, this, seconds, this.delays);
  }

  dispose(): void {
    this.delays = dispose(this.delays);
  }

  // ---- queries ------------------------------------------------------------------------------------------------------

  isGuideLevel(): boolean {
    const { stage, maxStage } = this.level;
    return stage === 1 && maxStage === 1 && this.guideStep === EGuideStep.GuideFirstLevel;
  }

  checkSpeedVisible(): boolean {
    return !this.isGuideLevel() || this.floor >= SPEED_FLOOR;
  }

  isShowLine(): boolean {
    return !this.hints.guide_shoot || !this._isGuideShootWaitTime;
  }

  private get isBossGuide(): boolean {
    const isStage = LevelManager.getInstance().gameType === EGame_StageType.NORMAL;
    return isStage && this.isGuideLevel() && this.level.isBossFloor() && this.level.run.overMaxCenNum === 0;
  }

  /** Where the main hero must stand before the first boss. */
  getGuideBossPos(): Point | null {
    return this.isBossGuide ? { x: SysJson.int(BOSS_GUIDE_ROW, 0), y: GameConsts.getHeroY(true) } : null;
  }

  // ---- floors 1 and 2 ----------------------------------------------------------------------------------------------

  doLevelStep1(then: () => void): void {
    reportStep(200);
    this.hints.load();
    say('这就是预言中的神秘世界？那冒险之旅就此开始吧！', () => {
      then();
      EnemyManager.getInstance().newEnemy_Normal(this.stageCell, FIRST_MONSTER.id, FIRST_MONSTER.hp, 0);
      reportStep(300);
      say('前方有东西！扔剑过去试试！', () => this.doLevelStep3());
    });
  }

  private doLevelStep3(): void {
    reportStep(400);
    const target = EnemyManager.getInstance().data_all.enemys[0]?.node;
    if (target) pointAt({ target, txt: '这是敌人，请击败它！', cb: () => this.doLevelStep4() });
    else this.doLevelStep4();
  }

  private doLevelStep4(): void {
    this.dispose();
    this.hints.showShoot();
    this.showTipAtStage('千万不能让怪物过来');
    GameControl.getInstance().startBonus();
  }

  private doLevelStep5(withBox: boolean): void {
    this.dispose();
    this.closeGuideTip();
    if (withBox) EnemyManager.getInstance().newEnemy_Box(this.stageCell);
    this.later(0.8, () => {
      reportStep(600);
      this.showTipAtStage('宝箱中藏有武器');
      GameControl.getInstance().startBonus();
    });
  }

  private doLevelStep6(): void {
    reportStep(800);
    GameControl.getInstance().hold();
    say('获得了一把剑，让我试试两把剑的威力', () => GameControl.getInstance().nextFloor(), 0.3);
  }

  /** Called after every volley. Returns true when the script takes over the turn. */
  checkDoNextStep(): boolean {
    if (!this.isGuideLevel()) return false;
    const isEmpty = EnemyManager.getInstance().data_all.enemys.length === 0;
    if (this.floor === 1 && isEmpty) {
      LevelManager.getInstance().nextFloor();
      this.doLevelStep5(true);
    } else if (this.floor === 1) this.doLevelStep4();
    else if (this.floor === 2 && isEmpty) this.doLevelStep6();
    else if (this.floor === 2) GameControl.getInstance().startBonus();
    else {
      this.closeGuideTip();
      return false;
    }
    return true;
  }

  /** Resumes the script in a saved run. */
  continueGame(): void {
    if (!this.isGuideLevel()) return;
    const isEmpty = EnemyManager.getInstance().data_all.enemys.length === 0;
    if (this.floor === 1 && isEmpty) GameControl.getInstance().addEnemy(true);
    else if (this.floor === 1) this.doLevelStep3();
    else if (this.floor === 2 && !isEmpty) this.doLevelStep5(false);
  }

  // ---- how to shoot ------------------------------------------------------------------------------------------------

  startGuideShoot(): void {
    if (!this.hints.guide_shoot) {
      playSound('aim');
      return;
    }
    this.dispose();
    this.hints.showShootPart('finger');
    this._isGuideShootWaitTime = true;
    this.later(HOLD, () => {
      this.hints.showShootPart('none');
      this._isGuideShootWaitTime = false;
      playSound('aim');
    });
  }

  checkGuideShootStep(aimY: number): void {
    if (this.hints.guide_shoot && !this._isGuideShootWaitTime)
      this.hints.showShootPart(aimY < CANCEL_Y ? 'finger' : 'tip');
  }

  /** Called when the player cancels a shot. */
  checkRetryGuideShoot(): void {
    if (LevelManager.getInstance().gameType !== EGame_StageType.NORMAL || !this.hints.guide_shoot) return;
    this.hints.removeShoot();
    this.checkDoNextStep();
  }

  closeGuideShoot(): void {
    this.hints.removeShoot();
  }

  checkRetryStartShoot(vx: number, vy: number): [refused: boolean, vx: number, vy: number] {
    if (LevelManager.getInstance().gameType !== EGame_StageType.NORMAL) return [false, vx, vy];
    if (this.hints.guide_shoot) {
      this.hints.removeShoot();
      const wasShort = this._isGuideShootWaitTime;
      this._isGuideShootWaitTime = false;
      if (wasShort) this.checkDoNextStep();
      return [wasShort, vx, vy];
    }
    return this.isBossGuide ? this.checkBossAim(vx, vy) : [false, vx, vy];
  }

  // ---- the first boss ----------------------------------------------------------------------------------------------

  checkClearEnemy(): void {
    if (this.isBossGuide) EnemyManager.getInstance().killAllEnenmy();
  }

  checkGuideFirstBoss(): void {
    const place = this.getGuideBossPos();
    if (!place) return;
    const hero = HeroManager.getInstance().mainHero;
    hero?.node.setPosition(place.x, place.y);
    hero?.setDir(place.x < 0);
    const showArrow = (): void => {
      reportStep(2300);
      this.showBossArrow();
    };
    say('敌人太强大，我得调整角度打出更多的伤害。', showArrow, 0.3);
  }

  private showBossArrow(): Promise<void> {
    return this.hints.showArrow(SysJson.int(BOSS_GUIDE_ROW, 0), SysJson.int(BOSS_GUIDE_ROW, 1));
  }

  private checkBossAim(vx: number, vy: number): [refused: boolean, vx: number, vy: number] {
    reportStep(2400);
    const wanted = SysJson.int(BOSS_GUIDE_ROW, 1);
    if (Math.abs((Math.atan2(vy, vx) * 180) / Math.PI - wanted) > TOLERANCE) {
      this.hints.stopArrow();
      // A shot before the first dialogue appears replaces that dialogue, so the arrow may not be shown yet.
      const blink = (): Promise<void> => this.showBossArrow().then(() => this.hints.blinkArrow());
      say('一定要瞄准和虚线箭头相同的方向，再试试吧', blink, 0.2);
      return [true, vx, vy];
    }
    this.hints.removeArrow();
    const angle = (wanted * Math.PI) / 180;
    return [false, Math.cos(angle) * GameConsts.BULLET_SPEED, Math.sin(angle) * GameConsts.BULLET_SPEED];
  }

  checkEndShoot(then: () => void): void {
    if (!this.isBossGuide) {
      then();
      return;
    }
    reportStep(2500);
    GameControl.getInstance().hold();
    say('对！就是这样!看来得在战斗中多探索发射技巧。', then);
  }

  // ---- hints during the run -----------------------------------------------------------------------------------------

  /** Called whenever the battle waits for the player to aim. */
  checkShowTip(): void {
    if (!this.isGuideLevel()) {
      const { stage, maxStage } = this.level;
      if (stage === 2 && maxStage === 2 && this.floor <= 20) reportStep(3600 + 100 * this.floor);
      return;
    }
    const bonus = this.isShowed_bonus ? null : this.findAlive(EEnemy_Type.SCENE_ITEM_BONUS);
    if (bonus) {
      this.isShowed_bonus = true;
      this.hints.showGuide_TipByTarget(bonus, Language.getStrByStr('击中后获得加成'));
    }
    const step = FLOOR_STEPS[this.floor - 3];
    if (step) reportStep(step);
    const cage = this.isShowed_heroCage ? null : this.findAlive(EEnemy_Type.SCENE_ITEM_CAGE);
    if (cage) {
      this.isShowed_heroCage = true;
      this.hints.showGuide_TipByTarget(cage, Language.getStrByStr('击碎牢笼，解救伙伴'), { x: 50, y: 140 });
    }
    if (this.floor === SPEED_FLOOR && !this.isShowed_DoubleSpeed) this.showSpeed();
  }

  private findAlive(type: EEnemy_Type): Occupant | null {
    return EnemyManager.getInstance().data_all.enemys.find(({ data }) => data.type === type && !data.isDie) ?? null;
  }

  private showSpeed(): void {
    eventer.emit(GameEvent.EVENT_REFRESH_GAMESPEED);
    const manager = UIManager.getInstance();
    const button = manager?.topNode('btn_doubleSpeed');
    if (!button) return;
    mustTap({
      target: button,
      scale: 1.5,
      touchEffctNode: button,
      txt: '点击加速游戏',
      compFunc: () => {
        reportStep(1400);
        this.isShowed_DoubleSpeed = true;
        manager?.gameUI_Top?.onBtnSpeed();
      },
    });
    ui.close('PrefabTip_GetBonusTxt');
  }

  /** Introduces the dog that is freed from the first cage. */
  checkGetHero(_heroId: number, then: () => void): void {
    if (!this.isGuideLevel()) {
      then();
      return;
    }
    const thanks = '汪！汪！汪！......\n(小狗向你表示感谢，并加入了你的队伍)';
    const showDog = (): void => {
      const dog = this.heroNode(1);
      if (!dog) {
        then();
        return;
      }
      const txt = '小狗为勇者提供【骨头】和属性加成';
      pointAt({ target: dog, time: 4, pos: { x: 0, y: HEAD - 40 }, txt, cb: then });
    };
    say(thanks, () => say('好开心，收获了一位并肩作战的伙伴', showDog, 0.3), 0.3, false);
  }

  /** Explains partner skills once, in chapter 2. */
  checkGuideHeroIns(): void {
    const { stage, maxStage } = this.level;
    if (this.isShowed_DakuaitouIns || stage !== 2 || maxStage > 2) return;
    this.isShowed_DakuaitouIns = true;
    const target = this.heroNode(2);
    if (target) pointAt({ target, time: 3, scale: 0.8, pos: { x: 0, y: HEAD - 75 }, txt: '3回合后将释放技能' });
  }

  private heroNode(id: number): Node | null {
    return HeroManager.getInstance().data_all.findHeroById(id)?.node ?? null;
  }

  mUpdate(_dt: number): void {
    this.hints.mUpdate();
  }

  closeGuideTip(): void {
    this.hints.closeTips();
  }

  // ---- camp --------------------------------------------------------------------------------------------------------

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
    return heroes.data_all.hasEmptyTeamIndex() > 0 && heroes.getActiveHeros().length >= GuideConst.TeamHeroes;
  }

  /** Ends the steps whose goal is met. The page may have been closed between an action and the step that it ends. */
  skipMetSteps(): void {
    while (goals[this.guideStep as EGuideStep]?.()) this.reqNextStep();
    for (const [key, step, isMet] of featureGoals) {
      if (this.getUnlockSystemGuideStepValue(key) === step && isMet()) this.reqDoUnlockSystemGuide(key, step + 1);
    }
  }

  /** In the camp: starts the first guide that is due, or else shows the pending pop-ups. */
  checkSysGuide(): void {
    this.skipMetSteps();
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
