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

/** These stay where they were placed. */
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
export const MINE_SECONDS = 0.8;

/** Whatever stands on the grid. Its node stands on its anchor cell except while it moves or strikes. */
export class Enemy_Base extends UINodeComponent implements Occupant {
  readonly data = new EnemyData();
  cell: GameCell | null = null;
  nextIndexX = 0;
  nextIndexY = 0;
  spine: SpineDelegateComponent | null = null;
  /** A jumper for which no landing place was free: it stands still in this scroll. */
  holdsPlace = false;

  /** Share of the scroll at the last step and at the one before; 0 between scrolls. */
  private progress = 0;
  private progressBefore = 0;

  /** Once, right after it was made. */
  init(): void {
    this.data.isDie = false;
    this.spine ??= this.node.find('spine')?.getOrAdd(SpineDelegateComponent) ?? null;
  }

  reset(): void {
    this.data.reset();
  }

  /** One fixed step. */
  mUpdate(_dt: number): void {}

  // ---- its place ---------------------------------------------------------------------------------------------------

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

  /** Frees its cells, but none that somebody else has taken meanwhile. */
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
      // A block of four counts its rows from the ground up.
      const y = cell.index_Y + (side === 2 ? -(i % 2) : top + (i % side));
      const one = CellManager.getInstance().getCellByIndex(x, y);
      if (one) cells.push(one);
    }
    return cells;
  }

  // ---- the scroll --------------------------------------------------------------------------------------------------

  isCanMove(): boolean {
    return !this.data.isFrozen && !this.holdsPlace && !ROOTED.has(this.data.type);
  }

  /** Whether the coming scroll takes it elsewhere. */
  get isLeaving(): boolean {
    const { cell } = this;
    return cell !== null && (cell.index_X !== this.nextIndexX || cell.index_Y !== this.nextIndexY);
  }

  /** Where the centre of a jumping boss may land, when it is choosy. */
  getSaveZone(): JumpZone | undefined {
    return undefined;
  }

  /** One step of the scroll: how much of it is over, 0 to 1. */
  moveY(progress: number): void {
    if (!this.isLeaving) return;
    this.progressBefore = this.progress;
    this.progress = progress;
  }

  /** Draws it `ratio` of the way from the last step to this one, once a frame. */
  show(ratio: number): void {
    if (this.progress === 0) return;
    this.travel(this.progressBefore + (this.progress - this.progressBefore) * ratio);
    this.syncHpBarPos();
  }

  /** Where it is seen at that share of the scroll. */
  protected travel(progress: number): void {
    if (!this.cell) return;
    this.node.y = this.cell.pos_Y - GameConsts.CELL_WIDTH * walkProgress(progress);
  }

  /** Called after the scroll: occupies the planned cell, or leaves when that is below the field. */
  resetCell(): void {
    this.holdsPlace = false;
    this.progress = 0;
    this.progressBefore = 0;
    const cell =
      this.nextIndexY < FIELD_ROWS && CellManager.getInstance().getCellByIndex(this.nextIndexX, this.nextIndexY);
    if (cell) this.setCell(cell);
    else this.doOut();
  }

  /** What it does where it arrived; gives the seconds of game time that this takes. */
  doMoveEnd(): number {
    return this.cellDilei() ? MINE_SECONDS : 0;
  }

  /** A mine under it goes off; tells whether there was one. */
  cellDilei(): boolean {
    const mine = this.getMyCells().find((cell) => cell.getDileiValue() > 0);
    if (!mine) return false;
    playSound('skill_jixie2');
    this.explode(mine, true);
    return true;
  }

  /** The mine strikes everybody in the 3 × 3 around it; an occupant of several cells in each of them. */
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

  /** Burning ground under it; tells whether it burns. */
  cellFlag(): boolean {
    return false;
  }

  // ---- the turn ----------------------------------------------------------------------------------------------------

  /** The enemies' attack; tells whether it took part. */
  checkAttack(): boolean {
    return false;
  }

  /** What lasts for turns acts; gives the seconds of game time that this takes. */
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

  /** Goes without a fight. */
  doOut(): void {}

  /** `quiet`: the game itself clears it away. */
  die(_quiet = false, _sound = true): void {}

  /** It is out of the list: its node goes, at once or after a last show. */
  showDie(): void {
    this.node.destroy();
  }

  /** Off the grid and out of the list. */
  protected leave(): void {
    this.clearCell();
    this.data.isDie = true;
    EnemyManager.getInstance().removeEnemy(this);
  }

  /** The battle is over. */
  clear(): void {
    this.clearCell();
    this.cell = null;
    this.node.destroy();
  }

  // ---- its looks ---------------------------------------------------------------------------------------------------

  syncHpBarPos(): void {}

  /** Monsters can be lent to a spotlight. */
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
