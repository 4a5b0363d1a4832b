import { GameConsts } from '#shell/data/GameConsts';
import { CellGrid } from './CellGrid.ts';
import { chance } from './chance.ts';
import { FIELD_ROWS } from './fieldGeometry.ts';
import type { GameCell } from './GameCell.ts';
import type { Occupant } from './Occupant.ts';

/** The occupant of each cell after the scroll: by row, then by column. */
export type NextCellMap = (Occupant | null)[][];

/** Where the centre of a jumping boss may land; the ends are excluded. */
export interface JumpZone {
  startX: number;
  endX: number;
  startY: number;
  endY: number;
}

const BOSS_ZONE: JumpZone = { startX: 1, endX: 6, startY: 2, endY: 8 };
const RANK_BOSS_ZONE: JumpZone = { startX: 2, endX: 5, startY: 2, endY: 8 };

/** Column and row offsets of a cell's eight neighbours. */
export const AROUND = [
  [-1, 1],
  [0, 1],
  [1, 1],
  [-1, 0],
  [1, 0],
  [-1, -1],
  [0, -1],
  [1, -1],
] as const;

/** Side length and offset from the bottom left cell to the anchor, by the number of cells covered. */
const SHAPES: Record<number, { side: number; anchorX: number; anchorY: number }> = {
  1: { side: 1, anchorX: 0, anchorY: 0 },
  4: { side: 2, anchorX: 0, anchorY: 0 },
  9: { side: 3, anchorX: 1, anchorY: -1 },
};

/** Plans each occupant's cell after the field has scrolled one row. */
export class CellPlan extends CellGrid {
  /** The last boss jump landed on other occupants, so the next one prefers open ground. */
  private landedOnOthers = false;

  /**
   * Moves each walker down one row if the cells below will be free, and stores its next anchor. Jumpers are left out;
   * they get their landing cell later.
   */
  readyNextCellMap(): NextCellMap {
    const plan: NextCellMap = this.cells.map((row) => row.map(() => null));
    const decided = new Set<Occupant>();
    for (let row = FIELD_ROWS - 1; row >= 0; row--) {
      for (const { enemy, index_X: column } of this.cells[row] as readonly GameCell[]) {
        if (!enemy || decided.has(enemy)) continue;
        decided.add(enemy); // this scan meets an occupant first at its bottom left cell
        this.decide(plan, enemy, column, row);
      }
    }
    return plan;
  }

  /** A free cell for a jumping monster. */
  getNextMonsterJumpCell(plan: NextCellMap): [column: number, row: number] | null {
    const cell = chance.pick(this.field.filter((c) => c.index_Y >= 2 && !plan[c.index_Y]?.[c.index_X]));
    return cell && [cell.index_X, cell.index_Y];
  }

  /** A centre cell for a jumping boss: open ground if there is enough, otherwise where it displaces the fewest. */
  getNextBossJumpCell(plan: NextCellMap, zone: JumpZone = BOSS_ZONE): [column: number, row: number] | null {
    const full: GameCell[] = [];
    const near: GameCell[] = [];
    const rest: { cell: GameCell; taken: number }[] = [];
    for (const cell of this.centres(zone)) {
      if (plan[cell.index_Y]?.[cell.index_X]) continue;
      const neighbours = AROUND.map(([dx, dy]) => plan[cell.index_Y + dy]?.[cell.index_X + dx] ?? null);
      if (neighbours.some((enemy) => enemy?.data.canNotBeJump() || enemy?.data.isBoss())) continue;
      const taken = neighbours.filter((enemy) => enemy).length;
      if (taken === 0) full.push(cell);
      else if (taken === 1) near.push(cell);
      else rest.push({ cell, taken });
    }
    const cell = this.chooseLanding(full, near, rest);
    return cell && [cell.index_X, cell.index_Y];
  }

  /** A centre cell for the ranked boss, chosen on the current field. */
  getRankBossJumpCell(): GameCell | null {
    const byRoom: GameCell[][] = [[], [], []];
    for (const cell of this.centres(RANK_BOSS_ZONE)) {
      if (cell.enemy) continue;
      const taken = AROUND.filter(
        ([dx, dy]) => this.getCellByIndex(cell.index_X + dx, cell.index_Y + dy)?.enemy,
      ).length;
      byRoom[taken === 0 ? 0 : taken <= 2 ? 1 : 2]?.push(cell);
    }
    return chance.pick(byRoom.find((cells) => cells.length > 0) ?? []);
  }

  protected forgetLandings(): void {
    this.landedOnOthers = false;
  }

  private decide(plan: NextCellMap, enemy: Occupant, column: number, row: number): void {
    const { side, anchorX, anchorY } = SHAPES[enemy.data.cellCount] as (typeof SHAPES)[number];
    const fill = (bottom: number, value: Occupant | null): void => {
      for (let y = bottom - side + 1; y <= bottom; y++)
        for (let x = column; x < column + side; x++) {
          const cells = plan[y];
          if (cells && x < GameConsts.CELL_NUM_X) cells[x] = value;
        }
    };
    if (enemy.data.isJumpEnemy && enemy.isCanMove()) return;
    const below = row + 1 < FIELD_ROWS ? (plan[row + 1] as (Occupant | null)[]) : null;
    const free = below?.slice(column, column + side).every((other) => !other) ?? false;
    const bottom = free && enemy.isCanMove() ? row + 1 : row;
    fill(bottom, enemy);
    enemy.nextIndexX = column + anchorX;
    enemy.nextIndexY = bottom + anchorY;
  }

  private centres(zone: JumpZone): GameCell[] {
    return this.field.filter(
      ({ index_X: x, index_Y: y }) => x >= zone.startX && x < zone.endX && y >= zone.startY && y < zone.endY,
    );
  }

  private chooseLanding(
    full: GameCell[],
    near: GameCell[],
    rest: { cell: GameCell; taken: number }[],
  ): GameCell | null {
    if (full.length > 2 || (full.length > 0 && this.landedOnOthers)) {
      this.landedOnOthers = false;
      return chance.pick(full);
    }
    if (full.length === 0 && near.length === 0) {
      this.landedOnOthers = true;
      rest.sort((a, b) => a.taken - b.taken);
      return rest[0]?.cell ?? null;
    }
    const cell = chance.pick([...full, ...near]);
    this.landedOnOthers = cell !== null && near.includes(cell);
    return cell;
  }
}
