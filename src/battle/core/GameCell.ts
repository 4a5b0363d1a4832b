/*
 * Models one square of the battle grid: its fixed scene bounds, the occupant standing on it, and
 * two independent ground effects, fire and a mine. Hits are forwarded to the occupant. Setting a
 * ground effect stores plain numbers and shows a marker through the effect manager, and the same
 * numbers are what gets saved. Restoring runs through the same setters, so the markers reappear
 * without being stored.
 */
import { tween } from '#engine';
import type { EDamage_Direction } from '#shell/data/GameConsts';
import { GameConsts } from '#shell/data/GameConsts';
import type { Bullet } from '../heroes/Bullet.ts';
import type { DamageOpt } from '../heroes/DamageOpt.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import type { Effect } from '../heroes/Effect.ts';
import type { EAttackType } from './EAttackType.ts';
import type { Occupant } from './Occupant.ts';
import { timeBySpeed } from './SpeedManager.ts';

type Marker = EEffect_Type.CellFire | EEffect_Type.CellDilei1;

/** How a cell's ground is stored in the saved game. */
export interface CellSave {
  /**
   * A field left out is read as 0 by `setSaveObj`.
   */
  _fireTimes?: number;
  _fireValue?: number;
  _dileiValue?: number;
}

/** One cell of the field: its occupant and its ground effects. */
export class GameCell {
  readonly pos_X: number;
  readonly pos_Y: number;
  readonly startX: number;
  readonly endX: number;
  readonly startY: number;
  readonly endY: number;

  enemy: Occupant | null = null;
  /** Whether this cell is the anchor of its occupant. */
  isMain = true;

  private _fireTimes = 0;
  private _fireValue = 0;
  private _dileiValue = 0;
  /**
   * Holds at most one shown effect per marker type; `mark` and `unmark` are its only writers.
   */
  private readonly markers = new Map<Marker, Effect>();

  constructor(
    readonly index_X: number,
    readonly index_Y: number,
  ) {
    const half = GameConsts.CELL_WIDTH / 2;
    this.pos_X = GameConsts.SCENE_LEFT + half + GameConsts.CELL_WIDTH * index_X;
    // Rows count downwards from the top edge while y falls: row 0 is centred half a width below
    // SCENE_TOP, row 2 two and a half widths below.
    this.pos_Y = GameConsts.SCENE_TOP - half - GameConsts.CELL_WIDTH * index_Y;
    this.startX = this.pos_X - half;
    this.endX = this.pos_X + half;
    this.startY = this.pos_Y - half;
    this.endY = this.pos_Y + half;
  }

  getId(): number {
    // Column 2, row 3 gives 203. Ids stay unique only while the row index is below 100.
    return 100 * this.index_X + this.index_Y;
  }

  hasObstacle(): boolean {
    return this.enemy?.data.isObstacle() ?? false;
  }

  /** Passes a hit to the occupant; true when it took damage. */
  hit(
    source: Bullet | null,
    damage: number,
    opt: DamageOpt,
    direction: EDamage_Direction,
    attackType?: EAttackType,
    textSize?: number,
    quiet?: boolean,
  ): boolean {
    // The cell passes itself along, so the occupant learns which cell was struck. An empty cell
    // reports false.
    return this.enemy?.beAttack(damage, opt, source, direction, attackType, textSize, quiet, this) ?? false;
  }

  // ---- burning ground ----------------------------------------------------------------------------------------------

  /** Turns of burning ground left. */
  get FireTimes(): number {
    return this._fireTimes;
  }

  get FireValue(): number {
    return this._fireValue;
  }

  /**
   * Replaces the previous fire instead of adding to it. A cell that already shows the marker keeps
   * it.
   */
  setFire(turns: number, damage: number): void {
    this._fireTimes = turns;
    this._fireValue = damage;
    if (turns > 0) this.mark(EEffect_Type.CellFire);
  }

  doCellRound(): void {
    // After `setFire(2, 5)` the first call leaves 1 turn and the second reaches 0 and removes the
    // marker. `_fireValue` stays 5, so `FireTimes` tells whether the cell burns.
    if (this._fireTimes > 0 && --this._fireTimes === 0) this.unmark(EEffect_Type.CellFire);
  }

  // ---- mines -------------------------------------------------------------------------------------------------------

  getDileiValue(): number {
    return this._dileiValue;
  }

  /** Places a mine with this damage; 0 removes it. */
  setDilei(damage: number): void {
    this._dileiValue = damage;
    if (damage <= 0) {
      this.unmark(EEffect_Type.CellDilei1);
      return;
    }
    const marker = this.mark(EEffect_Type.CellDilei1);
    // Without a new marker only the bounce is skipped; the damage is already stored.
    if (!marker) return;
    const squash = timeBySpeed(0.15);
    tween(marker.node).to(squash, { scaleX: 1.2, scaleY: 0.8 }).to(squash, { scaleX: 1, scaleY: 1 }).start();
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  clear(): void {
    this.enemy = null;
    this._fireTimes = 0;
    this._fireValue = 0;
    this._dileiValue = 0;
    this.unmark(EEffect_Type.CellFire);
    this.unmark(EEffect_Type.CellDilei1);
  }

  getSaveObj(): CellSave {
    return { _fireTimes: this._fireTimes, _fireValue: this._fireValue, _dileiValue: this._dileiValue };
  }

  setSaveObj({ _fireTimes = 0, _fireValue = 0, _dileiValue = 0 }: CellSave = {}): void {
    this.setFire(_fireTimes, _fireValue);
    this.setDilei(_dileiValue);
  }

  /** Shows a ground marker. Returns null if it was already shown. */
  private mark(type: Marker): Effect | null {
    if (this.markers.has(type)) return null;
    const effect = EffecManager.getInstance().showEffect_ByType(type, this.pos_X, this.pos_Y, 1, null, 0);
    // A null effect is not recorded, so a later call tries again.
    if (effect) this.markers.set(type, effect);
    return effect;
  }

  private unmark(type: Marker): void {
    const effect = this.markers.get(type);
    if (!effect) return;
    this.markers.delete(type);
    EffecManager.getInstance().removeEffect(effect);
  }
}
