import { GameConsts } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { CellManager } from '../../core/CellManager.ts';
import { EGameControl_Step } from '../../core/EGameControl_Step.ts';
import { GameControl } from '../../core/GameControl.ts';
import { LevelManager } from '../../levels/LevelManager.ts';
import type { EEffect_Type } from '../EEffect_Type.ts';
import { EffecManager } from '../EffecManager.ts';
import type { Effect } from '../Effect.ts';

const HALF = GameConsts.CELL_WIDTH / 2;
/** The row between the field and the heroes, and the layer of walls. */
const ROW = GameConsts.CELL_NUM_Y;
const LAYER = 1;

export interface IceWallSave {
  iceWallIndex?: number;
  iceWallWidth?: number;
  iceWallTime?: number;
}

/** A wall below the field that reflects bullets. It lasts some seconds of shooting and ends with the volley. */
export class IceWall {
  /** First column; -1 for none. */
  private index = -1;
  /** In cells. */
  private width = 0;
  /** Seconds of shooting left. */
  private time = 0;
  private wasShooting = false;
  private views: (Effect | null)[] = [];

  constructor(
    private readonly effect: EEffect_Type,
    private readonly sound = '',
  ) {}

  setIceWall(column: number, width: number, seconds: number): void {
    this.index = column;
    this.width = width;
    this.time = seconds;
    this.resetWallWiew();
  }

  melt(): void {
    this.time = 0;
    this.resetWallWiew();
  }

  /** Redraws the wall, or removes it when its time is up. */
  resetWallWiew(): void {
    const effects = EffecManager.getInstance();
    for (const view of this.views.splice(0)) effects.removeEffect(view);
    if (this.time <= 0 || this.index < 0) return;
    for (let x = this.index; x < this.index + this.width; x++) {
      const cell = CellManager.getInstance().getCellByIndex(x, ROW);
      if (cell) this.views.push(effects.showEffect_ByType(this.effect, cell.pos_X, cell.pos_Y, 1, null, LAYER));
    }
    if (this.sound) playSound(this.sound);
  }

  /** One fixed step. */
  mUpdate(dt: number): void {
    const isShooting = GameControl.getInstance().step === EGameControl_Step.SHOOTING;
    if (isShooting) this.time -= dt;
    if (this.views.length > 0 && (isShooting ? this.time <= 0 : this.wasShooting)) this.melt();
    this.wasShooting = isShooting;
  }

  /** Whether the wall covers this x position. */
  processWall(x: number): boolean {
    if (this.time <= 0 || this.index < 0) return false;
    const first = GameConsts.SCENE_LEFT + HALF + GameConsts.CELL_WIDTH * this.index;
    return x >= first - HALF && x <= first + GameConsts.CELL_WIDTH * this.width - HALF;
  }

  getSaveObj(): IceWallSave {
    return { iceWallIndex: this.index, iceWallWidth: this.width, iceWallTime: this.time };
  }

  /** A volley that was in flight when the game closed counts as spent, and so does its wall. */
  setSaveObj({ iceWallIndex = -1, iceWallWidth = 0, iceWallTime = 0 }: IceWallSave): void {
    this.setIceWall(iceWallIndex, iceWallWidth, LevelManager.getInstance().isShooted ? 0 : iceWallTime);
  }
}
