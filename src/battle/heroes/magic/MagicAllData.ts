import { instantiate, timers } from '#engine';
import { GameRoot } from '#shell/launch/GameRoot';
import { LoaderManager } from '#ui/assets/LoaderManager';
import type { GameCell } from '../../core/GameCell.ts';
import { EMagic_Type } from './EMagic_Type.ts';
import { Magic_Base } from './Magic_Base.ts';

/** Pool sizes prepared in advance. Arrows need more, as they fly for longer. */
const READY = 20;
const READY_ARROWS = 40;
const READY_TYPES = [
  EMagic_Type.LIGHTNING,
  EMagic_Type.LIGHTNINGSuper,
  EMagic_Type.ARROW,
  EMagic_Type.ARROWSuper,
  EMagic_Type.LIGHTNING_CHAIN,
  EMagic_Type.LIGHTNING_CHAINSuper,
  EMagic_Type.FIRE,
  EMagic_Type.FIRESuper,
  EMagic_Type.ICE,
  EMagic_Type.ICESuper,
] as const;

/** Steps after which a cell may show the same magic again. */
const REST = 4;
/** Arrows of a kind that may start in one step. */
const MOST_ARROWS = 2;

const prefabOf = (type: EMagic_Type) => LoaderManager.getInstance().prefabDic_Magic[`PrefabsGame_Magic${type}`];

/** Holds the active magic and its pools, and limits how much is shown at once. */
export class MagicAllData {
  /** The active magic, oldest first. */
  readonly magic: Magic_Base[] = [];

  private readonly pools = new Map<EMagic_Type, Magic_Base[]>();
  /** The step at which each kind was last shown on each cell. */
  private readonly lastShown = new Map<EMagic_Type, Map<GameCell, number>>();
  private readonly arrows = new Map<EMagic_Type, { step: number; count: number }>();
  /** Fixed steps so far. */
  private timer = 0;

  /** Fills the pools of the frequent kinds, one kind per second. */
  readyPool(): void {
    READY_TYPES.forEach((type, i) => {
      const count = type === EMagic_Type.ARROW || type === EMagic_Type.ARROWSuper ? READY_ARROWS : READY;
      const fill = (): void => {
        const pool = this.pool(type);
        while (prefabOf(type) && pool.length < count) pool.push(this.make(type));
      };
      GameRoot.registSetTime(timers.afterReal(2 + i, fill));
    });
  }

  /** One fixed step. Iterates backwards, as a magic may end during its update. */
  mUpdate(): void {
    for (let i = this.magic.length - 1; i >= 0; i--) this.magic[i]?.mUpdate();
    this.timer++;
  }

  /** Takes a magic from its pool and adds it to the active ones. */
  newMagic<T extends Magic_Base>(type: EMagic_Type): T {
    const magic = this.pool(type).pop() ?? this.make(type);
    this.magic.push(magic);
    return magic as T;
  }

  removeMagic(magic: Magic_Base): void {
    const at = this.magic.lastIndexOf(magic);
    if (at < 0) return;
    this.magic.splice(at, 1);
    magic.node.detach();
    this.pool(magic.type).push(magic);
  }

  /** Whether enough steps have passed to show this magic on the cell again. */
  canPlayByTime(cell: GameCell, type: EMagic_Type): boolean {
    const last = this.lastShown.get(type)?.get(cell);
    return last === undefined || this.timer - last >= REST;
  }

  remTime(cell: GameCell, type: EMagic_Type): void {
    const cells = this.lastShown.get(type) ?? new Map<GameCell, number>();
    this.lastShown.set(type, cells.set(cell, this.timer));
  }

  /** Counts an arrow that is about to start; false when enough have started in this step. */
  recordTimeNum(type: EMagic_Type): boolean {
    const started = this.arrows.get(type) ?? { step: -1, count: 0 };
    this.arrows.set(type, started);
    if (started.step !== this.timer) started.count = 0;
    started.step = this.timer;
    if (started.count >= MOST_ARROWS) return false;
    started.count++;
    return true;
  }

  clear(): void {
    for (const magic of this.magic.splice(0)) magic.node.destroy();
  }

  private pool(type: EMagic_Type): Magic_Base[] {
    const pool = this.pools.get(type) ?? [];
    this.pools.set(type, pool);
    return pool;
  }

  private make(type: EMagic_Type): Magic_Base {
    const prefab = prefabOf(type);
    const magic = prefab && instantiate(prefab).get(Magic_Base);
    if (!magic) throw new Error(`no prefab for the magic ${type}: the battle prefabs are not loaded`);
    magic.type = type;
    magic.recycle = (one) => this.removeMagic(one);
    return magic;
  }
}
