import { GameConsts } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { CellManager } from '../../core/CellManager.ts';
import { EGameControl_Step } from '../../core/EGameControl_Step.ts';
import { GameControl } from '../../core/GameControl.ts';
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

/** Turns bullets back at the foot of the field, for some seconds of one volley. */
export class IceWall {
  private index = -1;
  /** In cells. */
  private width = 0;
  /** Seconds of shooting that it lasts. */
  private time = 0;
  private wasShooting = false;
  private views: (Effect | null)[] = [];

  constructor(
    /** How it looks. */
    private readonly effect: EEffect_Type,
    private readonly sound = '',
  ) {}

  raise(column: number, width: number, seconds: number): void {
    this.melt();
    this.index = column;
    this.width = width;
    this.time = seconds;
    if (seconds <= 0 || column < 0) return;
    const grid = CellManager.getInstance();
    for (let x = column; x < column + width; x++) {
      const cell = grid.getCellByIndex(x, ROW);
      if (!cell) continue;
      this.views.push(
        EffecManager.getInstance().showEffect_ByType(this.effect, cell.pos_X, cell.pos_Y, 1, null, LAYER),
      );
    }
    if (this.sound) playSound(this.sound);
  }

  melt(): void {
    this.time = 0;
    for (const view of this.views.splice(0)) EffecManager.getInstance().removeEffect(view);
  }

  /** One fixed step. */
  mUpdate(dt: number): void {
    const isShooting = GameControl.getInstance().step === EGameControl_Step.SHOOTING;
    if (isShooting) this.time -= dt;
    if (this.views.length > 0 && (isShooting ? this.time <= 0 : this.wasShooting)) this.melt();
    this.wasShooting = isShooting;
  }

  /** It stands at this place. */
  stops(x: number): boolean {
    if (this.time <= 0 || this.index < 0) return false;
    const first = GameConsts.SCENE_LEFT + HALF + GameConsts.CELL_WIDTH * this.index;
    return x >= first - HALF && x <= first + GameConsts.CELL_WIDTH * this.width - HALF;
  }

  getSaveObj(): IceWallSave {
    return { iceWallIndex: this.index, iceWallWidth: this.width, iceWallTime: this.time };
  }

  setSaveObj({ iceWallIndex = -1, iceWallWidth = 0, iceWallTime = 0 }: IceWallSave): void {
    this.raise(iceWallIndex, iceWallWidth, iceWallTime);
  }
}
