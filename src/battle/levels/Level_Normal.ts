import type { game } from '#proto';
import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { type BossLoot, chapterSeniorLoot } from '#shell/rules/loot';
import { HeroJson } from '#shell/tables/HeroJson';
import { StageDropJson, type StageDropRow } from '#shell/tables/StageDropJson';
import { StageJson, type StageRow } from '#shell/tables/StageJson';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import { GameControl } from '../core/GameControl.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EEnemy_Type, EnemyConst } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { AnalyseUtil } from './AnalyseUtil.ts';
import type { GameOverData } from './GameOverData.ts';
import { GuideManager } from './GuideManager.ts';
import type { RevivalKind } from './Level_Base.ts';
import { type FloorsSave, freshFloors, Level_Floors } from './Level_Floors.ts';
import { LevelData_Stage } from './LevelData_Stage.ts';
import type { RunResult } from './RunTracker.ts';
import { DROP_REST, showBossFall } from './runEnd.ts';
import { lastStage, type StageBoxState, stageBoxes, stageBoxProgress } from './stageBoxes.ts';
import { stageTitle } from './stageTitle.ts';

/** The cage comes with the second overflow floor; bonus chests come with the overflow floors below the fifth. */
const CAGE_OVERFLOW = 2;
const CHEST_OVERFLOW = 5;
/** The first hero that a new player frees. */
const FIRST_CAGED = 3;
/** While the newest chapter is below this one, the camp always starts in the newest. */
const FREE_CHOICE_STAGE = 4;

/** The server adds this much gold to the first clear, for the tutorial's recruit; the result panel leaves it out. */
const TUTORIAL_GOLD = 100;

const freshRun = () => ({
  ...freshFloors(),
  /** The run is won only when the cage has left the field too. */
  needWaitGetHero: false,
  isShowCage: false,
  /** [hero id, shards] of the freed hero. */
  getHero: [] as number[],
  /** The new hero who is being presented; 0 for none. */
  presenting: 0,
});

type StageRun = ReturnType<typeof freshRun>;

/** The chapters: the player's progress and chests, and runs with a boss and sometimes a caged hero. */
export class Level_Normal extends Level_Floors<StageRun> {
  override readonly mode = EGame_StageType.NORMAL;
  override readonly data = new LevelData_Stage();

  /** The last progress push. */
  proxy: game.StageInfo | null = null;
  /** The highest floor reached in `maxStage`. */
  maxLvl = 1;
  /** Whether to ask before starting an older chapter. */
  isShowOldStageTip = true;

  private _stage = 1;
  private _maxStage = 1;

  // ---- progress ----------------------------------------------------------------------------------------------------

  /** The chapter that is played, or shown at the camp. */
  get stage(): number {
    return this._stage;
  }

  set stage(stage: number) {
    this._stage = Math.min(stage, lastStage());
  }

  /** The newest unlocked chapter. */
  get maxStage(): number {
    return this._maxStage;
  }

  set maxStage(stage: number) {
    this._maxStage = Math.min(stage, lastStage());
  }

  /** The number of cleared chapters. `maxStage` cannot tell whether the last one is cleared. */
  get cleared(): number {
    return Math.max(this.maxStage - 1, this.proxy?.cleared ?? 0);
  }

  getTotalStage(): number {
    return lastStage();
  }

  setStage(stage: number): void {
    this.stage = stage;
  }

  /** Selects the newest chapter. */
  sysStage(): void {
    this.stage = Math.max(this.stage, this.maxStage);
  }

  refreshInfo(push: game.StageInfo): void {
    this.maxStage = push.maxStage || 1;
    this.maxLvl = push.maxLvl ?? 0;
    this.proxy = push;
    SystemManager.getInstance().refreshStageInfo(this.maxStage, this.maxLvl);
    eventer.emit(GameEvent.EVENT_REFRESH_STAGE, 1, this.maxStage, this.maxLvl);
  }

  getStageBoxList(): StageBoxState[] {
    return stageBoxes(this.proxy ?? {});
  }

  getStageBoxMaxLv(): number {
    return stageBoxProgress(this.proxy ?? {});
  }

  isStageBoxRed(): boolean {
    return this.getStageBoxList().some(({ state }) => state === 1);
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  protected override freshRun(): StageRun {
    return freshRun();
  }

  private get conf(): StageRow | undefined {
    return this.data.conf;
  }

  protected override get scene(): number {
    return this.conf?.scene ?? 1;
  }

  protected override get title(): string {
    return stageTitle(this.stage);
  }

  protected override get dropRow(): StageDropRow | undefined {
    return StageDropJson.getData(this.stage);
  }

  protected override get seniorLoot(): BossLoot | undefined {
    const { dropRow } = this;
    return dropRow && chapterSeniorLoot(dropRow);
  }

  override startById(stage: number, resumed: boolean): void {
    this.stage = stage;
    this.data.setConf(StageJson.getData(stage));
    this.restoreFloor();
    if (!resumed && this.waitsForCage()) this.run.needWaitGetHero = true;
  }

  // ---- floors ------------------------------------------------------------------------------------------------------

  override addBoss(senior = false): void {
    super.addBoss(senior);
    if (this.conf) this.addEnemy_top([EnemyConst.ENEMY_ID_BONUS], 0, true, 0, this.scene);
  }

  protected override hasBonusChest(): boolean {
    return this.isBossFloor() ? this.run.overMaxCenNum < CHEST_OVERFLOW : super.hasBonusChest();
  }

  protected override placeFloor(list: readonly number[], isBorn: boolean): void {
    const [hero, shards] = this.dueCage();
    this.addEnemy_top(list, hero, isBorn, shards, this.scene);
  }

  /** A hero of this chapter is still in its cage. */
  private waitsForCage(): boolean {
    const hero = this.conf?.cage[0];
    return hero !== undefined && this.proxy !== null && !this.proxy.getHeroIds.includes(hero);
  }

  private dueCage(): [hero: number, shards: number] {
    const [hero = 0, shards = 0, floor = 0] = this.conf?.cage ?? [];
    if (hero === 0 || this.run.isShowCage || !this.waitsForCage()) return [0, 0];
    const { currentLevel, totalLevel } = this.data;
    const isDue =
      (floor !== totalLevel && floor === currentLevel) ||
      this.run.overMaxCenNum === CAGE_OVERFLOW ||
      this.run.iskilledBoss;
    if (!isDue) return [0, 0];
    this.run.isShowCage = true;
    if (hero === FIRST_CAGED) AnalyseUtil.doNewPlayerAnalytics(5700);
    return [hero, shards];
  }

  // ---- the boss and the cage ---------------------------------------------------------------------------------------

  override doBossKilled(enemy: Occupant): void {
    const isCage = enemy.data.type === EEnemy_Type.SCENE_ITEM_CAGE;
    if (isCage) this.run.needWaitGetHero = false;
    else {
      this.run.iskilledBoss = true;
      showBossFall(enemy);
    }
    if (!this.run.iskilledBoss || this.run.needWaitGetHero) {
      GameControl.getInstance().checkHasMonster();
      return;
    }
    EnemyManager.getInstance().killAllEnenmy();
    GameControl.getInstance().gameWin(isCage ? 0.8 : 0.4);
  }

  /** Records a hero freed from a cage. */
  getHero(heroId: number, shards: number): void {
    this.run.getHero = [heroId, shards];
  }

  /** Marks a hero as freed ahead of the server, so that the cage does not come again. */
  testGetHero(heroId: number): void {
    this.proxy?.getHeroIds.push(heroId);
  }

  override doBackAllDrop(then: (seconds: number) => void): void {
    const control = GameControl.getInstance();
    const { seconds, unlockId, onlyItems } = DropItemManager.getInstance().doBackAll();
    const newHero = unlockId || (control.hasEnded ? 0 : this.run.presenting);
    battleClock.after(seconds, () => {
      this.emitDrops(true);
      if (onlyItems) playSound('dropRecycle');
      if (newHero > 0) this.presentHero(newHero, () => then(DROP_REST));
    });
    if (newHero === 0) then(seconds + DROP_REST);
  }

  /** Presents a hero who is new to the player. A run that is left meanwhile goes on from here. */
  private presentHero(heroId: number, then: () => void): void {
    const control = GameControl.getInstance();
    const info = HeroManager.getInstance().getInfoById(heroId);
    const end = (): void => {
      this.run.presenting = 0;
      control.isHeld = false;
      then();
    };
    const goOn = (): void => GuideManager.getInstance().checkGetHero(heroId, end);
    this.run.presenting = heroId;
    control.hold();
    if (info) control.turn.present((cb) => ({ panel: 'HeroSummonShow', data: { info, isDrop: true, cb } }), goOn);
    else goOn();
  }

  // ---- result ------------------------------------------------------------------------------------------------------

  override getResult(isWin: 0 | 1): RunResult {
    const { stage, fightResult } = this;
    const [heroId = 0, num = 0] = this.run.getHero;
    const hero = heroId > 0 ? HeroJson.getData(heroId) : undefined;
    const dropItems = [...(fightResult.dropItems ?? []), ...(hero ? [{ id: hero.partId, num }] : [])];
    const isMaxStage = stage === this.maxStage && (isWin === 0 || stage < lastStage());
    return {
      request: {
        route: 'POST fight/result',
        fields: { ...fightResult, dropItems, getHero: heroId > 0, lost: isWin === 0 },
      },
      summary: { isWin, isMaxStage, stage, level: this.data.currentLevel },
    };
  }

  override onSettled(data: GameOverData): GameOverData {
    if (Consts.IS_USESERCER) DropItemManager.getInstance().clearDropHeroInfo();
    else DropItemManager.getInstance().setDropHeroInfo(0); // the hero stays
    GuideManager.getInstance().skipMetSteps();
    if (!data.isWin || this.maxStage !== 2) return data;
    const rewards = data.rewards.map((reward) => {
      const { id, num = 0 } = reward;
      return id === EItemID.GOLD && num > TUTORIAL_GOLD ? { ...reward, num: num - TUTORIAL_GOLD } : reward;
    });
    return { ...data, rewards };
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqEnterGame(done: () => void): void {
    const { stage } = this;
    this.runs.enter(this, stage, { route: 'POST stage/enter', fields: { targetStage: stage, targetLvl: 1 } }, done);
  }

  override reqRevival(reType: RevivalKind, done: () => void): void {
    if (this.isReqStart) askGame('POST stage/revival', { reType }, done);
    else done();
  }

  /** Claims the doubled loot after an advertisement. */
  reqAdDouble(done: () => void): void {
    askGame('GET stage/ad/double', null, done);
  }

  reqRecoveStageBox(floor: number, done: () => void): void {
    askGame('POST stage/open/box', { targetStage: this.proxy?.boxStage, targetLvl: floor }, done);
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  /** Selects the saved chapter of the camp, or the newest one when none was saved or the server has it locked. */
  restoreCamp(stage = this.maxStage): void {
    const isFree = !this.proxy || (this.maxStage >= FREE_CHOICE_STAGE && stage <= this.maxStage);
    this.stage = isFree ? stage : this.maxStage;
  }

  protected override read(save: FloorsSave<StageRun>): void {
    super.read(save);
    if (!Consts.IS_USESERCER) this.maxStage = Math.max(this.maxStage, save.stage);
  }
}
