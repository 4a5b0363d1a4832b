import type { Node } from '#engine';
import { EDamage_Direction, EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { CellManager } from '../core/CellManager.ts';
import type { JumpZone } from '../core/CellPlan.ts';
import type { EAttackType } from '../core/EAttackType.ts';
import { FIELD_ROWS } from '../core/fieldGeometry.ts';
import type { GameCell } from '../core/GameCell.ts';
import { walkProgress } from '../core/GameControlConst.ts';
import { doOneSkillAttack } from '../core/GameUtil.ts';
import type { Occupant } from '../core/Occupant.ts';
import type { Bullet } from '../heroes/Bullet.ts';
import type { DamageOpt } from '../heroes/DamageOpt.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { EHero_SkillEffect } from '../heroes/HeroConsts.ts';
import type { BuffValues } from './EnemyBuff.ts';
import { type EEnemy_Buff, EEnemy_Type } from './EnemyConst.ts';
import { EnemyData } from './EnemyData.ts';
import { EnemyManager } from './EnemyManager.ts';

/** How an occupant is stored with a run; each kind adds its own fields. */
export interface EnemySave {
  id: number;
  type: EEnemy_Type;
  /** Column and row of the anchor. */
  cell: [column: number, row: number];
  entityId: number;
}

/** Kinds that never scroll. */
const ROOTED: ReadonlySet<EEnemy_Type> = new Set([
  EEnemy_Type.SCENE_ITEM_TUTENG,
  EEnemy_Type.SCENE_ITEM_STATICSTONE,
  EEnemy_Type.SCENE_ITEM_STONEWALL,
  EEnemy_Type.SCENE_ITEM_FLASHSTONE,
]);

/** Left, top and side length of the block that an occupant covers, from its anchor. */
const BLOCKS: Record<number, readonly [left: number, top: number, side: number]> = {
  1: [0, 0, 1],
  4: [0, -1, 2],
  9: [-1, -1, 3],
};

/** Seconds that the turn waits for a mine. */
const MINE_SECONDS = 0.8;

/** Base class of all grid occupants. The node is at the anchor cell except during a move or an attack. */
export class Enemy_Base extends UINodeComponent implements Occupant {
  readonly data = new EnemyData();
  cell: GameCell | null = null;
  nextIndexX = 0;
  nextIndexY = 0;
  spine: SpineDelegateComponent | null = null;
  /** Set for a jumper that found no free landing cell: it stays put in this scroll. */
  staysPut = false;

  /** Scroll progress (0 to 1) at the last step and the one before; 0 between scrolls. */
  private progress = 0;
  private progressBefore = 0;

  /** Called once, right after instantiation. */
  init(): void {
    this.data.isDie = false;
    this.spine ??= this.node.find('spine')?.getOrAdd(SpineDelegateComponent) ?? null;
  }

  reset(): void {
    this.data.reset();
  }

  /** One fixed step. */
  mUpdate(_dt: number): void {}

  // ---- cells --------------------------------------------------------------------------------------------------------

  /** Occupies the cells of its size, with `cell` as the anchor. Other occupants of those cells leave the field. */
  setCell(cell: GameCell): void {
    if (this.data.isDie) return;
    this.node.setPosition(cell.pos_X, cell.pos_Y);
    this.cell = cell;
    this.nextIndexX = cell.index_X;
    this.nextIndexY = cell.index_Y;
    const displaced: Occupant[] = [];
    for (const one of this.getMyCells()) {
      if (one.enemy && one.enemy !== this) displaced.push(one.enemy);
      one.enemy = this;
      one.isMain = one === cell;
    }
    this.syncHpBarPos();
    for (const other of displaced) other.doOut();
  }

  /** Frees its cells, except those that another occupant has taken meanwhile. */
  clearCell(): void {
    for (const cell of this.getMyCells()) if (cell.enemy === this) cell.enemy = null;
  }

  /** The cells that it covers, column by column. */
  getMyCells(): GameCell[] {
    const { cell } = this;
    const [left, top, side] = BLOCKS[this.data.cellCount] ?? [0, 0, 1];
    const cells: GameCell[] = [];
    for (let i = 0; cell && i < side * side; i++) {
      const x = cell.index_X + left + Math.floor(i / side);
      // A 2 × 2 block is listed from the bottom up.
      const y = cell.index_Y + (side === 2 ? -(i % 2) : top + (i % side));
      const one = CellManager.getInstance().getCellByIndex(x, y);
      if (one) cells.push(one);
    }
    return cells;
  }

  // ---- the scroll --------------------------------------------------------------------------------------------------

  isCanMove(): boolean {
    return !this.data.isFrozen && !this.staysPut && !ROOTED.has(this.data.type);
  }

  /** Whether it moves in the coming scroll. */
  get isLeaving(): boolean {
    const { cell } = this;
    return cell !== null && (cell.index_X !== this.nextIndexX || cell.index_Y !== this.nextIndexY);
  }

  /** Limits where a jumping boss may land; undefined means the default zone. */
  getSaveZone(): JumpZone | undefined {
    return undefined;
  }

  /** Called at each step of the scroll with its progress, 0 to 1. */
  moveY(progress: number): void {
    if (!this.isLeaving) return;
    this.progressBefore = this.progress;
    this.progress = progress;
  }

  /** Called once a frame; `ratio` interpolates between the last two steps. */
  show(ratio: number): void {
    if (this.progress === 0) return;
    this.travel(this.progressBefore + (this.progress - this.progressBefore) * ratio);
    this.syncHpBarPos();
  }

  /** Positions the node for this scroll progress. */
  protected travel(progress: number): void {
    if (!this.cell) return;
    this.node.y = this.cell.pos_Y - GameConsts.CELL_WIDTH * walkProgress(progress);
  }

  /** Called after the scroll: occupies the planned cell, or leaves when that is below the field. */
  resetCell(): void {
    this.staysPut = false;
    this.progress = 0;
    this.progressBefore = 0;
    const cell =
      this.nextIndexY < FIELD_ROWS && CellManager.getInstance().getCellByIndex(this.nextIndexX, this.nextIndexY);
    if (cell) this.setCell(cell);
    else this.doOut();
  }

  /** Runs its arrival effects. Returns their duration in seconds of game time. */
  doMoveEnd(): number {
    return this.cellDilei() ? MINE_SECONDS : 0;
  }

  /** Sets off a mine under it. Returns whether there was one. */
  cellDilei(): boolean {
    const mine = this.getMyCells().find((cell) => cell.getDileiValue() > 0);
    if (!mine) return false;
    playSound('skill_jixie2');
    this.explode(mine, true);
    return true;
  }

  /** A mine hits each cell of the 3 × 3 block around it, so a large neighbour is hit once per cell. */
  protected explode(mine: GameCell, mute: boolean): void {
    const value = mine.getDileiValue();
    mine.setDilei(0);
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.CellDilei2, mine.pos_X, mine.pos_Y, 1);
    const grid = CellManager.getInstance();
    for (let dy = -1; dy <= 1; dy++) {
      for (let dx = -1; dx <= 1; dx++) {
        const cell = grid.getCellByIndex(mine.index_X + dx, mine.index_Y + dy);
        if (cell?.enemy && cell.enemy !== this && cell.enemy.data.canBeAdditionAttack())
          strikeByMine(cell, value, mute);
      }
    }
    if (this.cell && this.data.canBeAdditionAttack()) strikeByMine(this.cell, value, mute);
  }

  /** Applies burning ground under it. Returns whether there was any. */
  cellFlag(): boolean {
    return false;
  }

  // ---- the turn ----------------------------------------------------------------------------------------------------

  /** Called in the attack phase. Returns whether it acts. */
  checkAttack(): boolean {
    return false;
  }

  /** Runs its per-turn effects. Returns their duration in seconds of game time. */
  doRound(): number {
    return 0;
  }

  beAttack(
    _damage: number,
    _opt: DamageOpt,
    _source: Bullet | null = null,
    _direction = EDamage_Direction.mind,
    _attackType?: EAttackType,
    _textSize?: number,
    _quiet?: boolean,
    _cell?: GameCell,
  ): boolean {
    return true;
  }

  addHp(_amount: number): void {}

  addBuff(_type: EEnemy_Buff, _rounds = 1, _values: BuffValues = []): void {}

  // ---- the end -----------------------------------------------------------------------------------------------------

  /** Leaves the field without dying. */
  doOut(): void {}

  /** `quiet`: removed by the game itself, without kill bonuses. */
  die(_quiet = false, _sound = true): void {}

  /** Called after its removal from the list. Destroys the node, possibly after a death animation. */
  showDie(): void {
    this.node.destroy();
  }

  /** Removes it from the grid and from the manager's list. */
  protected leave(): void {
    this.clearCell();
    this.data.isDie = true;
    EnemyManager.getInstance().removeEnemy(this);
  }

  /** Called when the battle is cleared. */
  clear(): void {
    this.clearCell();
    this.cell = null;
    this.node.destroy();
  }

  // ---- display ------------------------------------------------------------------------------------------------------

  syncHpBarPos(): void {}

  /** Moves a monster into a highlight node; `resetParent` moves it back. */
  changeParent(_parent: Node): void {}
  resetParent(): void {}

  getSaveObj(): EnemySave {
    const { id, type, entityId } = this.data;
    return { id, type, cell: [this.cell?.index_X ?? 0, this.cell?.index_Y ?? 0], entityId };
  }

  setSaveObj(save?: Partial<EnemySave> | null): void {
    if (save) this.data.entityId = save.entityId ?? 1;
  }
}

function strikeByMine(cell: GameCell, value: number, mute: boolean): void {
  doOneSkillAttack(
    cell,
    EHero_SkillEffect.Skill_Dilei,
    EFlag_Type.Fire,
    value,
    EDamage_Direction.mind,
    GameConsts.HERO_ATTACK_TXT_SIZE,
    mute,
  );
}
