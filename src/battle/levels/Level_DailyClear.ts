/*
 * Runs a fixed-board mode: the whole board is placed at the start, and the battle ends once eight
 * volleys are spent. A server push supplies the seed and the end of the day; entering copies both
 * into the run, so that later pushes do not change a run under way. Setting up the board splits
 * the gold into shares by that seed, each kill then takes the next share, and each completed
 * volley raises the round counter. The run object holds this progress: it is spread into the save,
 * read back on resuming, and turned into the result request at the end.
 */
import type { game } from '#proto';
import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ServerManager } from '#shell/net/ServerManager';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { dailyClearRules } from '#shell/rules/modes';
import { splitGold } from '#shell/rules/splitGold';
import { DailyClearStageJson } from '#shell/tables/DailyClearStageJson';
import { Language } from '#shell/text/Language';
import { getLongNumber } from '#shell/text/numbers';
import { playSound } from '#ui/audio';
import { CellManager } from '../core/CellManager.ts';
import { DropItemManager } from '../core/DropItemManager.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { EDropItemType } from '../core/GameDropItem.ts';
import type { Occupant } from '../core/Occupant.ts';
import { Level_Base, type RunSave, readFields, type TopInfo } from './Level_Base.ts';
import { LevelData_DailyClear } from './LevelData_DailyClear.ts';
import { LevelManager } from './LevelManager.ts';
import type { RunResult } from './RunTracker.ts';
import { gatherDrops } from './runEnd.ts';

/** Rounds of bonuses to choose before the first volley. */
const BONUS_ROUNDS = 3;
/** The seed of a run that was not entered on the server. */
const LOCAL_SEED = 4052;

/** The state of a run besides the battle itself; saved unchanged. */
const freshRun = () => ({
  /** Completed volleys. */
  round: 0,
  killEnemyNum: 0,
  /** Gold that the first kill drops, the second, and so on. */
  goldArr: [] as number[],
  dropMap: {} as Record<number, number>,
  /** The extra round of bonuses for an ad was granted. */
  hasMoreBonuses: false,
  /** The end of the run's day, in server seconds. */
  _endTime: 0,
  _stageProxy: null as { monsterSeed: number } | null,
});

/**
 * The run's fields lie flat beside those of the base save, so their names must not clash. A field
 * added to the fresh run is saved without further work.
 */
type ClearSave = RunSave &
  ReturnType<typeof freshRun> & { stage: number; challenge_bonus_time: number; dropSeed: number };

/** The daily clear: a board of chest monsters that neither move nor attack, and eight volleys to kill them all. */
export class Level_DailyClear extends Level_Base {
  override readonly mode = EGame_StageType.DAILY_CLEAR;
  override readonly resultPanel = 'PrefabUI_GameOver_DailyClear';
  override readonly data = new LevelData_DailyClear();
  readonly maxRound = 8;

  /** The last push from the server. */
  proxy: game.ClearChallenge | null = null;
  /** The difficulty that is played. */
  stage = 1;

  /**
   * Reading a save and clearing one both replace this object, so no code should hold on to an old
   * reference to it.
   */
  private run = freshRun();

  /**
   * Stores the push before the event, so that listeners already see the new record. The run itself
   * is left untouched.
   */
  refreshInfo(push: game.ClearChallenge): void {
    this.proxy = push;
    eventer.emit(GameEvent.EVENT_REFRESH_STAGE);
  }

  // ---- today's tries -----------------------------------------------------------------------------------------------

  /** Stamina that a try costs. */
  get cost(): number {
    return dailyClearRules.staminaCost();
  }

  get triesADay(): number {
    return dailyClearRules.triesADay();
  }

  /**
   * Takes the id of the last row as the number of stages, which holds only while the ids run from
   * 1 without gaps.
   */
  getTotalStage(): number {
    return DailyClearStageJson.jsonData.at(-1)?.id ?? 1;
  }

  /**
   * Before the first push no try counts as used, so the full daily number is returned.
   */
  getHasTimes(): number {
    return this.triesADay - (this.proxy?.challenge ?? 0);
  }

  /**
   * The comparison is strict: if the first row names stage 5, a maximum of 5 is still locked and 6
   * unlocks the mode.
   */
  isUnlock(): boolean {
    return LevelManager.getInstance().level_normal.maxStage > (DailyClearStageJson.getData(1)?.stage ?? 0);
  }

  isRed(): boolean {
    return this.isUnlock() && this.getHasTimes() > 0;
  }

  get endTime(): number {
    return getLongNumber(this.proxy?.endTime);
  }

  /**
   * The day check uses the run's own end time, so a push for a new day cannot prolong an old run.
   * A run without a stored seed can never be continued.
   */
  override isCanContinue(): boolean {
    const { _endTime, _stageProxy } = this.run;
    const isSameRun = _stageProxy !== null && this.proxy?.monsterSeed === _stageProxy.monsterSeed;
    const isToday = !ServeTimeUtils.Instance.isOver(_endTime);
    return isSameRun && isToday && this._battleVersion === ServerManager.getInstance().battleVersion;
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  override entered(stage: number): void {
    super.entered(stage);
    this.stage = stage;
    this.run._stageProxy = { monsterSeed: this.proxy?.monsterSeed ?? 0 };
    this.reSetEndTime();
  }

  private reSetEndTime(): void {
    this.run._endTime = this.endTime;
  }

  /** The seed of the order in which the kills drop their gold. */
  private get dropSeed(): number {
    // Only an absent seed falls back to the local one; a stored 0 is used as it is.
    return this.run._stageProxy?.monsterSeed ?? LOCAL_SEED;
  }

  override startById(stage: number, resumed: boolean): void {
    this.stage = stage;
    this.data.setConf(stage);
    // A resumed run keeps its saved end time. Renewing it here would let a run from an earlier day
    // pass the day check.
    if (!resumed) this.reSetEndTime();
  }

  /** Places the whole board; nothing spawns later. */
  override readyEnemy(): void {
    const { data } = this;
    const conf = data.config;
    if (!conf) return;
    data.challenge_bonus_time = BONUS_ROUNDS;
    data.challenge_bonus_maxtime = BONUS_ROUNDS;
    this.setRound(0);
    // The shares must exist before the first kill, because kills look them up by index.
    this.run.goldArr = splitGold(conf, this.dropSeed);
    for (const point of conf.enemy_point) {
      // Each point is an index into the field and must lie within it, since the cast hides an
      // undefined cell from the type checker.
      this.placeMonster(CellManager.getInstance().field[point] as GameCell, conf.enemy_id, conf.scene);
    }
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, true);
  }

  override getEnemyHp(): number {
    return this.data.config?.enemy_hp ?? 1;
  }

  /**
   * After three volleys this gives "5/8" and a bar share of 0.625.
   */
  override getTopInfoStrs(): TopInfo {
    const left = this.maxRound - this.run.round;
    const title = Language.getStrByStr('清场挑战·难度{stage}', { stage: this.stage });
    return [title, `${left}/${this.maxRound}`, '', left / this.maxRound];
  }

  /** Pairs of [most volleys, stars], in descending order of stars. */
  get targets(): readonly (readonly number[])[] {
    return dailyClearRules.targets();
  }

  /** Completed volleys. */
  getCurrRound(): number {
    return this.run.round;
  }

  private setRound(round: number): void {
    this.run.round = round;
    eventer.emit(GameEvent.EVENT_DAILYCLEAR_REFRESH_ROUND);
  }

  /**
   * A floor in this mode is one volley. The call that raises the round from 7 to 8 ends the game.
   */
  override nextFloor(): void {
    this.setRound(this.run.round + 1);
    if (this.isOver()) GameControl.getInstance().gameOver();
  }

  override isOver(): boolean {
    return this.run.round >= this.maxRound;
  }

  /**
   * Gold depends on the order of kills, not on which monster dies: with shares 3, 1, 2 the second
   * kill drops 1. A kill beyond the last share drops nothing.
   */
  override doMonsterKilled({ node }: Occupant): void {
    const { run } = this;
    const gold = run.goldArr[run.killEnemyNum] ?? 0;
    const drops = DropItemManager.getInstance();
    run.dropMap[EItemID.GOLD] = (run.dropMap[EItemID.GOLD] ?? 0) + gold;
    // Adds one drop per coin; the last argument is false for the first coin and true for the rest.
    for (let i = 0; i < gold; i++) {
      drops.addDropItem({ x: node.x, y: node.y }, EDropItemType.Item, EItemID.GOLD, 0, 1, i > 0);
    }
    playSound('lotsOfGold', false, 60);
    // Raised only after the share was looked up; doing it earlier would skip the first share.
    run.killEnemyNum++;
  }

  override doBackAllDrop(then: (seconds: number) => void): void {
    // The kills have already added their gold to the totals, so this callback only announces them.
    gatherDrops(then, () => eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, true));
  }

  // ---- result ------------------------------------------------------------------------------------------------------

  override getResult(isWin: 0 | 1): RunResult {
    const { run, stage } = this;
    const { enemy_num: monsterTotal = 0, drop_exp: exp = 0 } = this.data.config ?? {};
    // A win during the fifth volley finds the counter at 4 and reports 5.
    const rounds = run.round + isWin; // the winning volley counts too
    const found = Object.entries(run.dropMap).map(([id, num]) => ({
      id: Number(id),
      num: Math.min(Math.ceil(num), exp),
    }));
    const dropItems = [...found, { id: EItemID.EXP, num: exp }];
    const fields = { stage, rounds, killNum: run.killEnemyNum, monsterTotal, dropItems };
    // A run that was not entered on the server sends no request. The summary shows a win only if
    // the kills also reach the board's total, and a loss shows all eight rounds.
    return {
      request: this.isReqStart ? { route: 'POST clear/result', fields } : null,
      summary: { isWin: run.killEnemyNum >= monsterTotal ? isWin : 0, stage, round: isWin ? rounds : this.maxRound },
    };
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** Fetches today's record. */
  reqProxy(done?: () => void): void {
    askGame('POST clear', null, done);
  }

  reqEnterGame(stage: number, done: () => void): void {
    this.runs.enter(this, stage, { route: 'POST clear/enter', fields: { targetStage: stage, targetLvl: 1 } }, done);
  }

  /** Claims a board's rewards without playing it. */
  reqSweep(stage: number, done: () => void): void {
    askGame('POST clear/sweep', { stage }, done);
  }

  get hasMoreBonuses(): boolean {
    return this.run.hasMoreBonuses;
  }

  /** Claims one more round of bonuses after an advertisement, once in a run. */
  reqMoreBonuses(done: () => void): void {
    // The flag is set before the callback, so the caller already sees the round as granted. With a
    // server run this waits for the reply.
    const grant = (): void => {
      this.run.hasMoreBonuses = true;
      done();
    };
    if (this.isReqStart) askGame('GET clear/ad/bonus', null, grant);
    else grant();
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  override resetSaveObj(): void {
    // The base class must build its save first, because its fields are spread into the new one.
    super.resetSaveObj();
    const { stage, data, run } = this;
    const save: ClearSave = {
      ...(this.remSaveObj as RunSave),
      ...run,
      stage,
      dropSeed: this.dropSeed,
      challenge_bonus_time: data.challenge_bonus_time,
    };
    this.remSaveObj = save;
  }

  override setSaveObj(save?: ClearSave | null): void {
    super.setSaveObj(save);
    if (save) this.read(save);
  }

  private read(save: ClearSave): void {
    this.run = readFields(freshRun(), save);
    this.stage = save.stage;
    // A save without this field resumes with no bonus rounds left. The maximum is not saved, so it
    // comes from the constant.
    this.data.challenge_bonus_time = save.challenge_bonus_time ?? 0;
    this.data.challenge_bonus_maxtime = BONUS_ROUNDS;
  }

  /** The run that was just entered keeps its seed. */
  override clearSaveObj(): void {
    super.clearSaveObj();
    // Dropping the seed of an entered run would make it impossible to continue and would switch
    // its gold to the local seed. The end time does return to 0, and starting a fresh run sets it
    // again.
    this.run = { ...freshRun(), _stageProxy: this.isReqStart ? this.run._stageProxy : null };
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, {}, false);
  }

  override resumeFromSaveObj(): void {
    super.resumeFromSaveObj();
    if (!this.remSaveObj) return;
    this.read(this.remSaveObj as ClearSave);
    eventer.emit(GameEvent.EVENT_REFRESH_DROP_TXT, this.run.dropMap, true);
    // Reading a save writes the round directly instead of through the setter, so the event has to
    // be sent here.
    eventer.emit(GameEvent.EVENT_DAILYCLEAR_REFRESH_ROUND);
  }
}
