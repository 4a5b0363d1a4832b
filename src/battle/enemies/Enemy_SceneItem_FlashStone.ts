import { tween, tweens } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { battleClock } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import type { GameCell } from '../core/GameCell.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import type { EnemySave } from './Enemy_Base.ts';
import { Enemy_SceneItem } from './Enemy_SceneItem.ts';
import { EEnemy_Type } from './EnemyConst.ts';

/** Its cell for one turn (7 × row + column), and 0 in `shown` if it is hidden in that turn. */
export type FlashStep = [cellIndex: number, shown: number];

interface FlashSave extends EnemySave {
  _flashData: FlashStep[];
  /** Number of moves made. */
  _currFlashFt: number;
  /** Always 1: there is only one sprite. */
  _stoneFrameId: number;
}

/** Seconds of game time to shrink or to grow. `WAIT` is how long the turn waits for a hide or a move. */
const SHRINK_SECONDS = 0.3;
const WAIT = { hide: 0.5, move: 0.8 } as const;

/** A stone that moves and hides by a fixed list of steps. While it is hidden its cell is free. */
export class Enemy_SceneItem_FlashStone extends Enemy_SceneItem {
  private _flashData: FlashStep[] = [];
  private _currFlashFt = 0;

  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_FLASHSTONE);
  }

  private stepAt(turn: number): FlashStep | undefined {
    return this._flashData[turn % this._flashData.length];
  }

  setFlashData(steps: FlashStep[]): void {
    this._flashData = steps;
    this._currFlashFt = 0;
    if (steps[0]?.[1] === 0) this.hide();
  }

  /** Never displaces another occupant: a run can be resumed while the stone is hidden and its last cell is taken. */
  override setCell(cell: GameCell): void {
    if (cell.enemy && cell.enemy !== this) this.cell = cell;
    else super.setCell(cell);
  }

  /** It does not scroll. */
  override get isLeaving(): boolean {
    return false;
  }

  override resetCell(): void {
    if (this.node.active && this.cell) this.setCell(this.cell);
  }

  override doMoveEnd(): number {
    const mine = super.doMoveEnd();
    const next = this.stepAt(this._currFlashFt + 1);
    if (!next) return mine;
    const [index, shown] = next;
    if (shown === 0) {
      this._currFlashFt++;
      this.vanish();
      return Math.max(mine, WAIT.hide);
    }
    const columns = GameConsts.CELL_NUM_X;
    const target = CellManager.getInstance().getCellByIndex(index % columns, Math.floor(index / columns));
    if (!target || target.enemy) return mine;
    this._currFlashFt++;
    this.goTo(target);
    return Math.max(mine, WAIT.move);
  }

  private vanish(): void {
    this.clearCell();
    tween(this.node).to(timeBySpeed(SHRINK_SECONDS), { scale: 0 }).start();
    battleClock.after(SHRINK_SECONDS, () => this.hide());
  }

  /** Occupies the cell at once; the node is animated afterwards. */
  private goTo(target: GameCell): void {
    const { node } = this;
    const { x, y, active } = node;
    this.clearCell();
    this.setCell(target);
    const way = tween(node);
    const seconds = timeBySpeed(SHRINK_SECONDS);
    if (active) {
      node.setPosition(x, y);
      way.to(seconds, { scale: 0 }).set({ x: target.pos_X, y: target.pos_Y });
    } else node.setScale(0);
    node.active = true;
    way.to(seconds, { scale: 1 }, { easing: 'backOut' }).start();
    battleClock.after(2 * SHRINK_SECONDS, () => {
      tweens.stopTarget(node);
      node.setPosition(target.pos_X, target.pos_Y).setScale(1);
    });
  }

  private hide(): void {
    this.clearCell();
    this.node.active = false;
  }

  /** It is only hidden; its list of steps brings it back. */
  override die(): void {
    this.hide();
  }

  override getSaveObj(): FlashSave {
    return { ...super.getSaveObj(), _stoneFrameId: 1, _flashData: this._flashData, _currFlashFt: this._currFlashFt };
  }

  override setSaveObj(save?: Partial<FlashSave> | null): void {
    if (!save) return;
    super.setSaveObj(save);
    this._flashData = save._flashData ?? [];
    this._currFlashFt = save._currFlashFt ?? 0;
    if (this.stepAt(this._currFlashFt)?.[1] === 0) this.hide();
  }
}
