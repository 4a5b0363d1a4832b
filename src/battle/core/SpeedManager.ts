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
/** A volley grows faster every so many seconds, in real time. */
const RAMP_SECONDS = 5;
const RAMP_STEP = 0.5;
/** From here on it hurries, and at the end it is called back. */
const RUSH_SECONDS = 30;
const RUSH = 6;
const RECALL_SECONDS = 35;
const AUTO_RECALL_SECONDS = 12.5;

interface SpeedSave {
  _isActive: boolean;
}

/** How fast game time runs. */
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

  /** The speed without what a long volley adds. */
  getBaseGameSpeed(): number {
    const developer = Consts.IS_DEBUG ? (UI_GMPanel.getInstance()?.gmSpeed ?? 1) : 1;
    return BASE * developer * this._controlSpeed * (this._isActive ? this._activeSpeedNum : 1);
  }

  /**
   * Called in every fixed step, with the real time that it stands for: so the end of a long volley does not hang on
   * the frame rate.
   */
  mUpdate(seconds: number): void {
    const { step } = GameControl.getInstance();
    const before = this._beforeStep;
    this._beforeStep = step;
    if (step !== EGameControl_Step.SHOOTING) {
      if (before === EGameControl_Step.SHOOTING) this.announce();
      return;
    }
    this.shootTime += seconds;
    if (this.shootTime % RAMP_SECONDS <= seconds) this.announce();
    const longest = AutoManager.getInstance().getIsAutoReceive() ? AUTO_RECALL_SECONDS : RECALL_SECONDS;
    if (this.shootTime > longest) GameControl.getInstance().startRecover();
  }

  doStartShoot(): void {
    this.shootTime = 0;
  }

  switchSpeed(): void {
    this._isActive = !this._isActive;
    this.announce();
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
    this.announce();
  }

  setIsPreView(on: boolean): void {
    this._isPreView = on;
  }

  getSaveObj(): SpeedSave {
    return { _isActive: this._isActive };
  }

  /** Whoever has reached the second chapter starts with the faster speed. */
  setSaveObj(save?: SpeedSave): void {
    const { level_normal } = LevelManager.getInstance();
    this._isActive = save ? save._isActive : (level_normal.proxy?.maxStage ?? 0) >= 2;
  }

  private announce(): void {
    eventer.emit(GameEvent.EVENT_CHANGE_SPEED);
  }
}

/** Real seconds for a duration in game time, at the speed of this moment. */
export const timeBySpeed = (seconds: number): number => seconds / SpeedManager.getInstance().getGameSpeed();
