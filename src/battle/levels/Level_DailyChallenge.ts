import type { game } from '#proto';
import { EGame_StageType } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { toastRefusal } from '#shell/net/toastRefusal';
import { type BossLoot, type Loot, seniorLoot } from '#shell/rules/loot';
import { dailyChallengeRules } from '#shell/rules/modes';
import { DailyStageDropJson, type DailyStageDropRow } from '#shell/tables/DailyStageDropJson';
import { DailyStageJson } from '#shell/tables/DailyStageJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { Language } from '#shell/text/Language';
import { getLongNumber } from '#shell/text/numbers';
import { CellManager } from '../core/CellManager.ts';
import { chance } from '../core/chance.ts';
import { GameControl } from '../core/GameControl.ts';
import type { Occupant } from '../core/Occupant.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { ELevelTermEffectType } from './ELevelTermEffectType.ts';
import type { RevivalKind } from './Level_Base.ts';
import { type FloorsSave, freshFloors, Level_Floors } from './Level_Floors.ts';
import { LevelData_DailyChallenge } from './LevelData_DailyChallenge.ts';
import { LevelTerm_DailyChallenge } from './LevelTerm_DailyChallenge.ts';
import type { RunResult } from './RunTracker.ts';
import { gatherDrops, showBossFall } from './runEnd.ts';

/** How many bonus choices of a run can get a second pick, and the chance for each. */
const DOUBLE_PICKS = 7;
const DOUBLE_CHANCE = 0.3;
/** The number of rows, from the top, that fog covers. */
const FOG_ROWS = 3;
const FOG_LAYER = 3;

/** The terms that each difficulty adds. */
type TermLists = readonly { termId: number[] }[];

const DEFAULT_TERMS: TermLists = [{ termId: [1, 2, 3] }, { termId: [2, 4, 8] }, { termId: [3, 5, 7] }];

const termsUpTo = (lists: TermLists, difficulty: number): number[] =>
  lists.slice(0, difficulty).flatMap(({ termId }) => termId);

/** A run keeps its own copy of the day's terms, because the day may change while it lasts. */
const freshRun = () => ({
  ...freshFloors(),
  monsterOut: 1,
  difficulty: 1,
  termOfDiff: DEFAULT_TERMS,
  /** The end of the run's day, in server seconds. */
  _endTime: 0,
  _termDoubleBonusTimes: 0,
});

type ChallengeRun = ReturnType<typeof freshRun>;

/** The daily challenge: thirty floors with terms (modifiers) that change every day, in three difficulties. */
export class Level_DailyChallenge extends Level_Floors<ChallengeRun> {
  override readonly mode = EGame_StageType.DAILY_CHALLENGE;
  override readonly resultPanel = 'PrefabUI_GameOver_DailyChallange';
  override readonly data = new LevelData_DailyChallenge();

  proxy: game.DailyChallenge | null = null;
  stage = 1;

  private termOfDiff = DEFAULT_TERMS;
  private _sceneId = 1;
  private readonly terms = new LevelTerm_DailyChallenge();

  protected override freshRun(): ChallengeRun {
    return freshRun();
  }

  protected override get dropRow(): DailyStageDropRow | undefined {
    return DailyStageDropJson.getData(this.stage);
  }

  protected override get scene(): number {
    return this._sceneId;
  }

  setSceneId(sceneId: number): void {
    this._sceneId = sceneId;
  }

  /** The terms of the current run. */
  get activeTermIds(): number[] {
    return termsUpTo(this.run.termOfDiff, this.run.difficulty);
  }

  protected override get title(): string {
    return Language.getStrByStr('每日挑战');
  }

  refreshInfo(push: game.DailyChallenge): void {
    this.proxy = push;
    if (push.termOfDiff.length > 0) this.termOfDiff = push.termOfDiff.map(({ termId }) => ({ termId }));
    eventer.emit(GameEvent.EVENT_REFRESH_STAGE);
  }

  // ---- today's state -----------------------------------------------------------------------------------------------

  /** Stamina that a try costs. */
  get cost(): number {
    return ItemManager.getInstance().getDailyChallangeCost();
  }

  get triesADay(): number {
    return dailyChallengeRules.triesADay();
  }

  getHasTimes(): number {
    return this.triesADay - (this.proxy?.challenge ?? 0);
  }

  get endTime(): number {
    return getLongNumber(this.proxy?.endTime);
  }

  /** The floors that unlock the chests. */
  get chestFloors(): readonly number[] {
    return dailyChallengeRules.chestFloors();
  }

  isChestOpened(chest: number): boolean {
    return this.proxy?.unboxMark[chest] === 1;
  }

  isChestReady(chest: number): boolean {
    return !this.isChestOpened(chest) && (this.proxy?.todayLvl ?? 0) >= (this.chestFloors[chest] ?? Infinity);
  }

  isRed(): boolean {
    return this.proxy !== null && (this.getHasTimes() > 0 || this.chestFloors.some((_, i) => this.isChestReady(i)));
  }

  /** The terms of a difficulty, including those of the easier ones. */
  getTermIds(difficulty: number): number[] {
    return termsUpTo(this.termOfDiff, difficulty);
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  override entered(stage: number): void {
    super.entered(stage);
    this.reSetEndTime();
  }

  private reSetEndTime(): void {
    this.run._endTime = this.endTime;
  }

  override isCanContinue(): boolean {
    const isToday = (this.proxy?.challenge ?? 0) > 0 && !ServeTimeUtils.Instance.isOver(this.run._endTime);
    return isToday && super.isCanContinue();
  }

  override startById(stage: number, resumed: boolean): void {
    this.stage = stage;
    if (!resumed) {
      const { monsterOut = 1, difficulty = 1 } = this.proxy ?? {};
      Object.assign(this.run, { monsterOut, difficulty, termOfDiff: this.termOfDiff });
      this.reSetEndTime();
    }
    this.data.setConf(stage, this.run.monsterOut);
    this.terms.refreshEffect(this.activeTermIds);
    this.restoreFloor();
  }

  /** Also restores the terms, because the hit points of the restored monsters depend on them. */
  protected override read(save: FloorsSave<ChallengeRun> & { termIds?: number[] }): void {
    super.read(save);
    if (save.termIds) this.run.termOfDiff = [{ termId: save.termIds }]; // older saves hold one joined list
    this.terms.refreshEffect(this.activeTermIds);
  }

  override showCloud(): void {
    if (this.getTermEffectValue(ELevelTermEffectType.DenseFog) <= 0) return;
    for (const { index_Y, pos_X, pos_Y } of CellManager.getInstance().field) {
      if (index_Y >= FOG_ROWS) continue;
      EffecManager.getInstance().showEffect_ByType(EEffect_Type.Cloud, pos_X, pos_Y, 1, null, FOG_LAYER);
    }
  }

  override getTermEffectValue(key: ELevelTermEffectType): number {
    const value = this.terms.getEffectValue(key);
    if (key !== ELevelTermEffectType.AddBonusChoose || value <= 0) return value;
    return this.checkCanTermDounleBonus() ? value : 0;
  }

  /** Rolls for a second pick. Every call uses up a roll. */
  private checkCanTermDounleBonus(): boolean {
    if (this.run._termDoubleBonusTimes >= DOUBLE_PICKS || chance.roll() >= DOUBLE_CHANCE) return false;
    this.run._termDoubleBonusTimes++;
    return true;
  }

  /** In this mode the senior boss counts as a kill. */
  protected override killSenior(drops: Loot): ItemCount[] {
    const loot = super.killSenior(drops);
    this.run.killEnemyNum++;
    return loot;
  }

  protected override get seniorLoot(): BossLoot | undefined {
    const { dropRow } = this;
    return dropRow && seniorLoot(dropRow);
  }

  override doBossKilled(boss: Occupant): void {
    this.run.iskilledBoss = true;
    showBossFall(boss);
    EnemyManager.getInstance().killAllEnenmy();
    GameControl.getInstance().gameWin(0.4);
  }

  override doBackAllDrop(then: (seconds: number) => void): void {
    gatherDrops(then, () => this.emitDrops(true));
  }

  // ---- result ------------------------------------------------------------------------------------------------------

  override getResult(isWin: 0 | 1): RunResult {
    const { enemyNum, killSeniorNum } = this.run;
    const fields = { ...this.fightResult, monsterTotal: enemyNum + Math.min(1, killSeniorNum) };
    return {
      request: { route: 'POST daily-c/result', fields },
      summary: { isWin, stage: this.stage, level: this.data.currentLevel },
    };
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** Fetches today's record. */
  reqProxy(done: () => void, refused?: () => void): void {
    askGame('GET daily-c', null, done, { refused: toastRefusal(refused) });
  }

  reqDifficultSellect(diff: number, done: () => void, refused?: () => void): void {
    askGame('POST daily-c/difficulty', { diff }, done, { refused: toastRefusal(refused) });
  }

  reqEnterGame(done: () => void): void {
    const targetStage = this.proxy?.todayStage ?? 1;
    this.runs.enter(this, targetStage, { route: 'POST daily-c', fields: { targetStage, targetLvl: 1 } }, done);
  }

  override reqRevival(reType: RevivalKind, done: () => void): void {
    if (this.isReqStart) askGame('POST daily-c/revival', { reType }, done);
    else done();
  }

  /** Claims the doubled loot after an advertisement. The result panel does not offer it at present. */
  reqAdDouble(done: () => void): void {
    askGame('GET daily-c/ad-reward', null, done);
  }

  /** Opens every chest that can be opened, one after the other. */
  reqOpenBox(done: () => void): void {
    const rewardIdx = this.chestFloors.findIndex((_, chest) => this.isChestReady(chest));
    if (rewardIdx < 0) {
      done();
      return;
    }
    askGame('POST daily-c/open-box', { rewardIdx }, () => this.reqOpenBox(done));
  }

  /** Claims the rewards of a whole run without playing it. */
  reqSweep(done: () => void): void {
    askGame('POST daily-c/sweep', null, done);
  }

  /** The last floor was reached today. */
  get canSweep(): boolean {
    const { todayLvl = 0, todayStage = 1 } = this.proxy ?? {};
    return todayLvl >= (DailyStageJson.getData(todayStage)?.levelNum ?? Infinity);
  }
}
