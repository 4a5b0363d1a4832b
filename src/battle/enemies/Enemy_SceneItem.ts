import type { Node } from '#engine';
import { Enemy_Base, type EnemySave } from './Enemy_Base.ts';
import type { EEnemy_Type } from './EnemyConst.ts';

const LAST_ROW = 8;

/** Base class of occupants that are not monsters. They ignore hits by default. */
export abstract class Enemy_SceneItem extends Enemy_Base {
  protected initAs(type: EEnemy_Type, cellCount = 1): void {
    this.data.type = type;
    this.data.cellCount = cellCount;
  }

  /** The child node that is animated. */
  protected get body(): Node {
    return this.node.child('body') ?? this.node;
  }

  protected get isAtEnd(): boolean {
    return !this.cell || this.cell.index_Y >= LAST_ROW;
  }

  override beAttack(_damage?: number, ..._hit: unknown[]): boolean {
    return false;
  }

  override doOut(): void {
    this.die();
  }

  override die(): void {
    if (!this.data.isDie) this.leave();
  }
}

interface StoneSave extends EnemySave {
  /** Number of its sprite variant. */
  _stoneFrameId: number;
}

/** A stone whose sprite depends on the scene. Bullets bounce off it. */
export abstract class SceneStone extends Enemy_SceneItem {
  protected _stoneFrameId = 1;
  protected abstract readonly pictures: string;

  protected refreshShow(): void {
    this.setSpriteFrame(this.node.at('body/icon'), this.pictures + this._stoneFrameId);
  }

  override getSaveObj(): StoneSave {
    return { ...super.getSaveObj(), _stoneFrameId: this._stoneFrameId };
  }

  override setSaveObj(save?: Partial<StoneSave> | null): void {
    if (!save) return;
    super.setSaveObj(save);
    this._stoneFrameId = save._stoneFrameId ?? 1;
    this.refreshShow();
  }
}
