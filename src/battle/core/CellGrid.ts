import { GameConsts } from '#shell/data/GameConsts';
import { EEnemy_Type, EEnemyMoveType } from '../enemies/EnemyConst.ts';
import { columnAt, FIELD_ROWS, rowAt } from './fieldGeometry.ts';
import type { GameCell } from './GameCell.ts';
import type { Occupant } from './Occupant.ts';

const COLUMNS = GameConsts.CELL_NUM_X;
/** Includes the two rows between the field and the heroes, so that every bullet position has a cell. */
const ROWS = FIELD_ROWS + 2;

/** Occupants that do not count as targets. */
const INERT: ReadonlySet<EEnemy_Type> = new Set([
  EEnemy_Type.SCENE_ITEM_STONE,
  EEnemy_Type.SCENE_ITEM_STATICSTONE,
  EEnemy_Type.SCENE_ITEM_STONEWALL,
  EEnemy_Type.SCENE_ITEM_FLASHSTONE,
  EEnemy_Type.SCENE_ITEM_TUTENG,
]);

/** The cells of the battlefield, row 0 at the top. */
export class CellGrid {
  /** By row, then by column. */
  readonly cells: readonly (readonly GameCell[])[];

  /** The same cells as a flat list. */
  readonly all: readonly GameCell[];

  /** Cells that may hold an occupant. */
  readonly field: readonly GameCell[];

  /** `makeCell` is passed in because `GameCell` imports services that import this class's subclass. */
  constructor(makeCell: (column: number, row: number) => GameCell) {
    this.cells = Array.from({ length: ROWS }, (_row, y) =>
      Array.from({ length: COLUMNS }, (_cell, x) => makeCell(x, y)),
    );
    this.all = this.cells.flat();
    this.field = this.all.slice(0, FIELD_ROWS * COLUMNS);
  }

  getCellByIndex(column: number, row: number): GameCell | null {
    return this.cells[row]?.[column] ?? null;
  }

  /** The cell under a point of the battlefield. */
  getCellByPostion(x: number, y: number): GameCell | null {
    return this.getCellByIndex(columnAt(x), rowAt(y));
  }

  /** Whether anything is left to shoot at; in the tower bullet boxes do not count. */
  hasBeAttackEnemy(inTower = false): boolean {
    return this.field.some(({ enemy }) => {
      if (!enemy) return false;
      if (enemy.data.isMonster()) return enemy.data.canBeattack();
      return !INERT.has(enemy.data.type) && !(inTower && enemy.data.type === EEnemy_Type.SCENE_ITEM_BOX);
    });
  }

  /** Whether the spawn rows have room for a new floor. */
  checkCanGoNext(): boolean {
    return this.getAddEnemyCellNums() > COLUMNS;
  }

  /** Number of free cells in the spawn rows. */
  getAddEnemyCellNums(): number {
    return this.field.filter((cell) => (cell.index_Y === 1 || cell.index_Y === 2) && !cell.enemy).length;
  }

  /** Whether an attackable walking monster is in the last row. */
  isBottomHasCanbeattackWalkEnemy(): boolean {
    return this.field.some(
      ({ index_Y, enemy }) =>
        index_Y === FIELD_ROWS - 1 && enemy?.data.canBeattack() && enemy.c?.moveType === EEnemyMoveType.walk,
    );
  }

  getAllEmptyCell(): GameCell[] {
    return this.field.filter((cell) => !cell.enemy);
  }

  /** Empties all cells, before the occupants take their new ones after a scroll. */
  resetCellEnemys(): void {
    for (const cell of this.all) cell.enemy = null;
  }

  /** Runs `visit` once for every occupant among the cells that passes the test, in the cells' order. */
  checkCellEnemysOneAction(
    cells: Iterable<GameCell>,
    passes: (enemy: Occupant) => boolean,
    visit: (enemy: Occupant, cell: GameCell) => void,
  ): void {
    const seen = new Set<number>();
    for (const cell of cells) {
      const { enemy } = cell;
      if (!enemy || seen.has(enemy.data.entityId) || !passes(enemy)) continue;
      seen.add(enemy.data.entityId);
      visit(enemy, cell);
    }
  }
}
