import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { HeroJson } from '#shell/tables/HeroJson';
import { StageDropJson, type StageDropRow } from '#shell/tables/StageDropJson';
import { StageJson, type StageRow } from '#shell/tables/StageJson';
import { playSound } from '#ui/audio';
import { ui } from '#ui/panels/ui';
import { battleClock } from '../core/BattleClock.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import { GameControl } from '../core/GameControl.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EEnemy_Type, EnemyConst } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { AnalyseUtil } from './AnalyseUtil.ts';
import { GuideManager } from './GuideManager.ts';
import type { GameOverData } from './Level_Base.ts';
import { type FloorsSave, freshFloors } from './Level_Floors.ts';
import { LevelData_Stage } from './LevelData_Stage.ts';
import { COUNTING, leaveThroughDoor, leaveUnsettled, settleRun, showBossFall } from './runEnd.ts';
import { lastStage, StageProgress } from './StageProgress.ts';
import { stageTitle } from './stageTitle.ts';

/** Overflow floors, which come in after the boss: the cage follows on the second, chests come with the first four. */
const CAGE_OVERFLOW = 2;
const CHEST_OVERFLOW = 5;
/** Whom a new player frees first. */
const FIRST_CAGED = 3;
/** Up to this chapter the newest one is always the one that is played. */
const LED_STAGES = 4;

const freshRun = () => ({
  ...freshFloors(),
  /** The run is won only when the cage has left the field too. */
  needWaitGetHero: false,
  isShowCage: false,
  /** The freed hero and its fragments. */
  getHero: [] as number[],
});

type StageRun = ReturnType<typeof freshRun>;

/** The chapters: floor by floor to the boss, and a hero in a cage to be freed on the way. */
export class Level_Normal extends StageProgress<StageRun> {
  override readonly data = new LevelData_Stage();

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

  override startById(stage: number, resumed: boolean): void {
    this.stage = stage;
    this.data.setConf(StageJson.getData(stage));
    this.enterFloor();
    if (!resumed && this.waitsForCage()) this.run.needWaitGetHero = true;
  }

  // ---- floors ------------------------------------------------------------------------------------------------------

  override addBoss(senior = false): void {
    super.addBoss(senior);
    if (this.conf) this.addEnemy_top([EnemyConst.ENEMY_ID_BONUS], 0, true, 0, this.scene);
  }

  protected override bringsChest(): boolean {
    return this.isBossFloor() ? this.run.overMaxCenNum < CHEST_OVERFLOW : super.bringsChest();
  }

  protected override bringIn(list: readonly number[], isBorn: boolean): void {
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

  /** A caged hero was freed. */
  getHero(heroId: number, shards: number): void {
    this.run.getHero = [heroId, shards];
  }

  /** The cage of a hero who joined is not offered again. */
  testGetHero(heroId: number): void {
    this.proxy?.getHeroIds.push(heroId);
  }

  override doBackAllDrop(then: (seconds: number) => void): void {
    const { seconds, unlockId, onlyItems } = DropItemManager.getInstance().doBackAll();
    battleClock.after(seconds, () => {
      this.tellDrops(true);
      if (onlyItems) playSound('dropRecycle');
      if (unlockId === 0) return;
      const info = HeroManager.getInstance().getInfoById(unlockId);
      const goOn = (): void => GuideManager.getInstance().checkGetHero(unlockId, () => then(COUNTING));
      const { turn } = GameControl.getInstance();
      if (info) turn.present((cb) => ({ panel: 'HeroSummonShow', data: { info, isDrop: true, cb } }), goOn);
      else goOn();
    });
    if (unlockId === 0) then(seconds + COUNTING);
  }

  // ---- the end -----------------------------------------------------------------------------------------------------

  override doWin(): void {
    this.settle(1, this.stage === this.maxStage && this.stage < lastStage(), (result) => {
      leaveThroughDoor('PrefabUI_GameOver_Normal', result);
    });
  }

  override doLost(): void {
    this.settle(0, this.stage === this.maxStage, (result) => {
      ui.open({ panel: 'PrefabUI_GameOver_Normal', data: result });
    });
  }

  /** Sends the result; the panel comes only when the server has paid. */
  private settle(isWin: 0 | 1, isMaxStage: boolean, show: (result: GameOverData) => void): void {
    const { stage } = this;
    const level = this.data.currentLevel;
    settleRun(
      (done) => this.reqGameOverNormal(done),
      (gained) => show({ ...gained, isMaxStage, isWin, stage, level }),
    );
  }

  protected override get fightResult(): game.FightResult {
    const [heroId = 0, num = 0] = this.run.getHero;
    const result = super.fightResult;
    const hero = HeroJson.getData(heroId);
    if (hero) result.dropItems.push(game.Goods.create({ id: hero.partId, num }));
    return game.FightResult.create({ ...result, getHero: heroId > 0 });
  }

  private reqGameOverNormal(done: () => void): void {
    const guide = GuideManager.getInstance();
    const player = GameData.getInstance();
    const isLesson = guide.isGuideLevel();
    this.analytics.printAll(this.stage);
    this.isReqStart = false;
    player.isIgnoreShowScoreChangeTip = true;
    const settled = (): void => {
      player.isIgnoreShowScoreChangeTip = false;
      DropItemManager.getInstance().setDropHeroInfo(0);
      if (isLesson) guide.reqNextStep();
      done();
    };
    const refused = (message: string): void => {
      player.isIgnoreShowScoreChangeTip = false;
      leaveUnsettled(message);
    };
    askGame('POST fight/result', this.fightResult, settled, { refused });
  }

  // ---- the stored run ----------------------------------------------------------------------------------------------

  override setSaveObj(save?: FloorsSave<StageRun> | null): void {
    super.setSaveObj(save);
    if (!this.proxy) return;
    if (!save) this.stage = this.maxStage;
    else if ((this.proxy.maxStage ?? 1) < LED_STAGES) this.sysStage();
  }

  protected override read(save: FloorsSave<StageRun>): void {
    super.read(save);
    if (!Consts.IS_USESERCER) this.maxStage = Math.max(this.maxStage, save.stage);
  }
}
