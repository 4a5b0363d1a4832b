import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ServerManager } from '#shell/net/ServerManager';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { splitGold } from '#shell/rules/splitGold';
import { DailyClearStageJson, type DailyClearStageRow } from '#shell/tables/DailyClearStageJson';
import { SysJson } from '#shell/tables/SysJson';
import { Language } from '#shell/text/Language';
import { getLongNumber } from '#shell/text/numbers';
import { toast } from '#shell/toast';
import { playSound } from '#ui/audio';
import { ui } from '#ui/panels/ui';
import { CellManager } from '../core/CellManager.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { EDropItemType } from '../core/GameDropItem.ts';
import type { Occupant } from '../core/Occupant.ts';
import { type GameOverData, Level_Base, type RunSave, type TopInfo } from './Level_Base.ts';
import { LevelData_Base } from './LevelData.ts';
import { LevelManager } from './LevelManager.ts';
import { gatherDrops, leaveThroughDoor, leaveUnsettled, settleRun } from './runEnd.ts';
import { askToEnter, leaveScreens } from './runStart.ts';

const CONSTANTS = 9;
/** Rounds of bonuses to choose before the first volley. */
const BONUS_ROUNDS = 3;
/** Of a run that no server knows. */
const LOCAL_SEED = 4052;

/** What a run keeps besides the battle itself; stored as it is. */
const freshRun = () => ({
  /** Volleys that are over. */
  round: 0,
  killEnemyNum: 0,
  /** Gold that the first kill drops, the second, and so on. */
  goldArr: [] as number[],
  dropMap: {} as Record<number, number>,
  /** Server seconds at which the day ends that the run belongs to. */
  _endTime: 0,
  isReqStart: false,
  _stageProxy: null as { monsterSeed: number } | null,
});

type ClearSave = RunSave & ReturnType<typeof freshRun> & { stage: number; challenge_bonus_time: number };

/** The daily clear: a board of chest monsters that neither move nor strike, and eight volleys to fell them all. */
export class Level_DailyClear extends Level_Base {
  override readonly data = new LevelData_Base();
  readonly maxRound = 8;

  /** What the server last said. */
  proxy: game.ClearChallenge | null = null;
  /** The difficulty that is played. */
  stage = 1;

  private run = freshRun();

  refreshInfo(push: game.ClearChallenge): void {
    this.proxy = push;
    eventer.emit(GameEvent.EVENT_REFRESH_STAGE);
  }

  // ---- today's tries -----------------------------------------------------------------------------------------------

  /** Stamina that a try costs. */
  get cost(): number {
    return SysJson.int(CONSTANTS, 0);
  }

  get triesADay(): number {
    return SysJson.int(CONSTANTS, 1);
  }

  getHasTimes(): number {
    return this.triesADay - (this.proxy?.challenge ?? 0);
  }

  isUnlock(): boolean {
    return LevelManager.getInstance().level_normal.maxStage > (DailyClearStageJson.getData(1)?.stage ?? 0);
  }

  isRed(): boolean {
    return this.isUnlock() && this.getHasTimes() > 0;
  }

  get endTime(): number {
    return getLongNumber(this.proxy?.endTime);
  }

  override isCanContinue(): boolean {
    const { _endTime, _stageProxy } = this.run;
    const isSameRun = _stageProxy !== null && this.proxy?.monsterSeed === _stageProxy.monsterSeed;
    const isToday = !ServeTimeUtils.Instance.isOver(_endTime);
    return isSameRun && isToday && this._battleVersion === ServerManager.getInstance().battleVersion;
  }

  // ---- a run -------------------------------------------------------------------------------------------------------

  private get conf(): DailyClearStageRow | undefined {
    return DailyClearStageJson.getData(this.stage);
  }

  override startById(stage: number, resumed: boolean): void {
    this.stage = stage;
    if (!resumed) this.run._endTime = this.endTime;
  }

  /** Everybody stands from the first moment on; no floor follows. */
  override readyField(): void {
    const { conf, data } = this;
    if (!conf) return;
    data.challenge_bonus_time = BONUS_ROUNDS;
    data.challenge_bonus_maxtime = BONUS_ROUNDS;
    this.setRound(0);
    this.run.goldArr = splitGold(conf, this.run._stageProxy?.monsterSeed ?? LOCAL_SEED);
    for (const point of conf.enemy_point) {
      this.placeMonster(CellManager.getInstance().field[point] as GameCell, conf.enemy_id, conf.scene);
    }
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, true);
  }

  override getEnemyHp(): number {
    return this.conf?.enemy_hp ?? 1;
  }

  override getTopInfoStrs(): TopInfo {
    const left = this.maxRound - this.run.round;
    const title = Language.getStrByStr('清场挑战·难度{stage}', { stage: this.stage });
    return [title, `${left}/${this.maxRound}`, '', left / this.maxRound];
  }

  /** In how many volleys each number of stars can be had, the most stars first. */
  get targets(): readonly (readonly number[])[] {
    return SysJson.getData(CONSTANTS)?.const_arr_arr ?? [];
  }

  /** Volleys that are over. */
  getCurrRound(): number {
    return this.run.round;
  }

  private setRound(round: number): void {
    this.run.round = round;
    eventer.emit(GameEvent.EVENT_DAILYCLEAR_REFRESH_ROUND);
  }

  override nextFloor(): void {
    this.setRound(this.run.round + 1);
    if (this.run.round >= this.maxRound) GameControl.getInstance().gameOver();
  }

  override doMonsterKilled({ node }: Occupant): void {
    const { run } = this;
    const gold = run.goldArr[run.killEnemyNum] ?? 0;
    const drops = DropItemManager.getInstance();
    run.dropMap[EItemID.GOLD] = (run.dropMap[EItemID.GOLD] ?? 0) + gold;
    for (let i = 0; i < gold; i++) {
      drops.addDropItem({ x: node.x, y: node.y }, EDropItemType.Item, EItemID.GOLD, 0, 1, i > 0);
    }
    playSound('lotsOfGold', false, 60);
    run.killEnemyNum++;
  }

  override doBackAllDrop(then: (seconds: number) => void): void {
    gatherDrops(then, () => eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, true));
  }

  // ---- the end -----------------------------------------------------------------------------------------------------

  override doWin(): void {
    this.run.round++; // the last volley counts too
    const isWin = this.run.killEnemyNum >= (this.conf?.enemy_num ?? 0) ? 1 : 0;
    this.settle(isWin, this.run.round, (result) => leaveThroughDoor('PrefabUI_GameOver_DailyClear', result));
  }

  override doLost(): void {
    this.settle(0, this.maxRound, (data) => ui.open({ panel: 'PrefabUI_GameOver_DailyClear', data }));
  }

  private settle(isWin: 0 | 1, round: number, show: (result: GameOverData) => void): void {
    const { stage, rewards } = this;
    settleRun(
      (done) => this.reqGameOver(done),
      (gained) => show({ ...gained, rewards, isWin, stage, round }),
    );
  }

  private get rewards(): RewardEntry[] {
    const most = this.conf?.drop_exp ?? 0;
    const found = Object.entries(this.run.dropMap).map(([id, num]) => ({
      id: Number(id),
      num: Math.min(Math.ceil(num), most),
    }));
    return [...found, { id: EItemID.EXP, num: most }];
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** Whether there is a try and the stamina for it; says what is missing. */
  private canTry(): boolean {
    if (this.getHasTimes() > 0) return ItemManager.getInstance().hasEnough(EItemID.STAMINA, this.cost, true);
    toast('今日次数已用完');
    return false;
  }

  /** From the camp onto the board of a difficulty. */
  tryStage(stage: number): void {
    if (!this.canTry()) return;
    askToEnter('POST clear/enter', { targetStage: stage, targetLvl: 1 }, () => {
      this.run.isReqStart = true;
      this.run._stageProxy = { monsterSeed: this.proxy?.monsterSeed ?? 0 };
      this._battleVersion = ServerManager.getInstance().battleVersion;
      this.stage = stage;
      leaveScreens(() => LevelManager.getInstance().gotoLevelDailyClear(true, true));
    });
  }

  /** What a board brings, without playing it. */
  sweep(stage: number): void {
    if (!this.canTry()) return;
    const items = ItemManager.getInstance();
    items.recordsCurNum();
    askGame('POST clear/sweep', { stage }, () => items.doShowGetRewardByRecords());
  }

  /** After an ad: one more round of bonuses. */
  reqMoreBonuses(done: () => void): void {
    if (this.run.isReqStart) askGame('GET clear/ad/bonus', null, done);
    else done();
  }

  private reqGameOver(done: () => void): void {
    const { run, stage } = this;
    this.analytics.printAll(stage);
    if (!run.isReqStart) {
      done();
      return;
    }
    run.isReqStart = false;
    const result = game.ClearResult.create({
      stage,
      rounds: run.round,
      killNum: run.killEnemyNum,
      monsterTotal: this.conf?.enemy_num,
      dropItems: this.rewards,
    });
    askGame('POST clear/result', result, done, { refused: leaveUnsettled });
  }

  // ---- the stored run ----------------------------------------------------------------------------------------------

  override resetSaveObj(): void {
    super.resetSaveObj();
    const { stage, data, run } = this;
    const save: ClearSave = {
      ...(this.remSaveObj as RunSave),
      ...run,
      stage,
      challenge_bonus_time: data.challenge_bonus_time,
    };
    this.remSaveObj = save;
  }

  override setSaveObj(save?: ClearSave | null): void {
    super.setSaveObj(save);
    if (save) this.read(save);
  }

  private read(save: ClearSave): void {
    const known = Object.keys(this.run) as (keyof typeof this.run)[];
    this.run = { ...freshRun(), ...Object.fromEntries(known.map((key) => [key, save[key]])) };
    this.stage = save.stage;
    this.data.challenge_bonus_time = save.challenge_bonus_time ?? 0;
    this.data.challenge_bonus_maxtime = BONUS_ROUNDS;
  }

  /** The run that was just entered keeps its seed. */
  override clearSaveObj(): void {
    super.clearSaveObj();
    const { isReqStart, _stageProxy } = this.run;
    this.run = { ...freshRun(), isReqStart, _stageProxy: isReqStart ? _stageProxy : null };
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, {}, false);
  }

  override resumeFromSaveObj(): void {
    super.resumeFromSaveObj();
    if (!this.remSaveObj) return;
    this.read(this.remSaveObj as ClearSave);
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, true);
    eventer.emit(GameEvent.EVENT_DAILYCLEAR_REFRESH_ROUND);
  }
}
