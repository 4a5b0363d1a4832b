import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { Consts } from '#shell/launch/Consts';
import { UI_GMPanel } from '../hud/UI_GMPanel.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { AutoManager } from './AutoManager.ts';
import { EGameControl_Step } from './EGameControl_Step.ts';
import { GameControl } from './GameControl.ts';

const BASE = 0.9;
/** A volley speeds up by `RAMP_STEP` at this interval, in real seconds. */
const RAMP_SECONDS = 5;
const RAMP_STEP = 0.5;
/** Real seconds into a volley at which it runs at `RUSH` times the speed; `RECALL_SECONDS` ends it. */
const RUSH_SECONDS = 30;
const RUSH = 6;
const RECALL_SECONDS = 35;
const AUTO_RECALL_SECONDS = 12.5;

interface SpeedSave {
  _isActive: boolean;
}

/** Controls the speed of game time. */
export class SpeedManager {
  static getInstance(): SpeedManager {
    return singleton(SpeedManager);
  }

  /** Seconds of real time since the volley began, not counting pauses. */
  shootTime = 0;

  private _isActive = false;
  private _beforeStep = EGameControl_Step.WAIT;
  private _controlSpeed = 1;
  private _activeSpeedNum = 1.5;
  private _isPreView = false;

  getGameSpeed(): number {
    if (this._isPreView) return 1;
    const base = this.getBaseGameSpeed();
    if (GameControl.getInstance().step !== EGameControl_Step.SHOOTING) return base;
    return base * (this.shootTime >= RUSH_SECONDS ? RUSH : 1 + RAMP_STEP * Math.floor(this.shootTime / RAMP_SECONDS));
  }

  /** The speed without the ramp of a long volley. */
  getBaseGameSpeed(): number {
    const developer = Consts.IS_DEBUG ? (UI_GMPanel.getInstance()?.gmSpeed ?? 1) : 1;
    return BASE * developer * this._controlSpeed * (this._isActive ? this._activeSpeedNum : 1);
  }

  /**
   * Called every fixed step with its duration in real seconds, so that the end of a long volley does not depend on the
   * frame rate.
   */
  mUpdate(seconds: number): void {
    const { step } = GameControl.getInstance();
    const before = this._beforeStep;
    this._beforeStep = step;
    if (step !== EGameControl_Step.SHOOTING) {
      if (before === EGameControl_Step.SHOOTING) this.emitChange();
      return;
    }
    this.shootTime += seconds;
    if (this.shootTime % RAMP_SECONDS <= seconds) this.emitChange();
    const longest = AutoManager.getInstance().getIsAutoReceive() ? AUTO_RECALL_SECONDS : RECALL_SECONDS;
    if (this.shootTime > longest) GameControl.getInstance().startRecover();
  }

  doStartShoot(): void {
    this.shootTime = 0;
  }

  switchSpeed(): void {
    this._isActive = !this._isActive;
    this.emitChange();
  }

  isActive(): boolean {
    return this._isActive;
  }

  setActiveSpeedNum(factor: number): void {
    this._activeSpeedNum = factor;
  }

  /** An extra factor, for the slow motion of a boss's fall. */
  setControlSpeed(factor: number): void {
    this._controlSpeed = factor;
    this.emitChange();
  }

  setIsPreView(on: boolean): void {
    this._isPreView = on;
  }

  getSaveObj(): SpeedSave {
    return { _isActive: this._isActive };
  }

  /** Without a saved setting, the faster speed is on from chapter 2. */
  setSaveObj(save?: SpeedSave): void {
    const { level_normal } = LevelManager.getInstance();
    this._isActive = save ? save._isActive : (level_normal.proxy?.maxStage ?? 0) >= 2;
  }

  private emitChange(): void {
    eventer.emit(GameEvent.EVENT_CHANGE_SPEED);
  }
}

/** Converts game time to real seconds at the current speed. */
export const timeBySpeed = (seconds: number): number => seconds / SpeedManager.getInstance().getGameSpeed();
