import { game } from '#proto';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import type { ItemCount } from '#shell/tables/ItemCount';
import { StageBoxJson } from '#shell/tables/StageBoxJson';
import { StageJson } from '#shell/tables/StageJson';
import type { RevivalKind } from './Level_Base.ts';
import { type FloorsRun, Level_Floors } from './Level_Floors.ts';
import { askToEnter } from './runStart.ts';

/** Of a chest of the chapter: its floor, its contents, and 0 far, 1 ready, 2 opened. */
export interface StageBoxState {
  lv: number;
  award: readonly ItemCount[];
  state: 0 | 1 | 2;
}

export const lastStage = (): number => StageJson.jsonData.at(-1)?.id ?? 1;
const clampStage = (stage: number): number => Math.min(stage, lastStage());

/** How far the player is in the chapters, and what he asks of the server there. */
export abstract class StageProgress<Run extends FloorsRun> extends Level_Floors<Run> {
  /** What the server last said. */
  proxy: game.StageInfo | null = null;
  maxLvl = 1;
  /** The player may be asked whether he means an old chapter. */
  isShowOldStageTip = true;

  private _stage = 1;
  private _maxStage = 1;

  /** The chapter that is played or chosen. */
  get stage(): number {
    return this._stage;
  }

  set stage(stage: number) {
    this._stage = clampStage(stage);
  }

  /** The newest chapter that is open. */
  get maxStage(): number {
    return this._maxStage;
  }

  set maxStage(stage: number) {
    this._maxStage = clampStage(stage);
  }

  getTotalStage(): number {
    return lastStage();
  }

  setStage(stage: number): void {
    this.stage = stage;
  }

  /** Goes to the newest chapter. */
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

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqEnterGame(done: () => void): void {
    askToEnter('POST stage/enter', { targetStage: this.stage, targetLvl: 1 }, () => {
      this.entered();
      done();
    });
  }

  override reqRevival(reType: RevivalKind, done: () => void): void {
    if (this.isReqStart) askGame('POST stage/revival', { reType }, done);
    else done();
  }

  /** After an ad: the loot once more. */
  reqAdDouble(done: () => void): void {
    askGame('GET stage/ad/double', null, done);
  }

  reqRecoveStageBox(floor: number, done: () => void): void {
    const message = game.EnterStage.create({ targetStage: this.proxy?.boxStage, targetLvl: floor });
    askGame('POST stage/open/box', message, done);
  }

  // ---- chests of the chapter ---------------------------------------------------------------------------------------

  getStageBoxList(): StageBoxState[] {
    const offered = this.proxy?.boxStage ?? 1;
    const stage = clampStage(offered);
    const row = StageBoxJson.getData(stage);
    return (row?.level ?? []).map((lv, i) => {
      const isOpened = offered > stage || this.proxy?.unboxStage[i] === 1;
      const isReached = isOpened || this.getStageBoxMaxLv() >= lv || this.maxStage > stage;
      return { lv, award: row?.items[i] ?? [], state: isOpened ? 2 : isReached ? 1 : 0 };
    });
  }

  isStageBoxRed(): boolean {
    return this.proxy !== null && this.getStageBoxList().some(({ state }) => state === 1);
  }

  /** How far the player is in the chapter whose chests are offered; that may be the one after the newest. */
  getStageBoxMaxLv(): number {
    const offered = this.proxy?.boxStage ?? 1;
    const isDone = this.maxStage > offered || offered > lastStage();
    if (isDone) return StageJson.getData(clampStage(offered))?.levelNum ?? 0;
    return offered === this.maxStage ? this.maxLvl : 0;
  }
}
