import type { Point } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { MathUtils } from '#shell/util/MathUtils';
import { EEnemy_Type } from '../enemies/EnemyConst.ts';
import { AROUND, CellPlan } from './CellPlan.ts';
import { chance } from './chance.ts';
import { FIELD_ROWS } from './fieldGeometry.ts';
import type { GameCell } from './GameCell.ts';
import type { Occupant } from './Occupant.ts';

const COLUMNS = GameConsts.CELL_NUM_X;
const HALF = GameConsts.CELL_WIDTH / 2;
/** Distance from its path within which the fire wheel hits, in units. */
const WHEEL_REACH = 100;
/** Maximum number of mines on the field. */
const MAX_MINES = 9;

type Offset = readonly [column: number, row: number];

/** Offsets of all cells of a rectangle except those for which `skip` is true. */
function block(from: Offset, to: Offset, skip: (x: number, y: number) => boolean): Offset[] {
  const offsets: Offset[] = [];
  for (let y = from[1]; y <= to[1]; y++) for (let x = from[0]; x <= to[0]; x++) if (!skip(x, y)) offsets.push([x, y]);
  return offsets;
}

/** The border of the 5 × 5 block. */
const RING_2 = block([-2, -2], [2, 2], (x, y) => Math.abs(x) < 2 && Math.abs(y) < 2);
const BLOCK_5 = block([-2, -2], [2, 2], (x, y) => x === 0 && y === 0);
/** Around a 2 × 2 occupant, from its bottom left cell. */
const RING_BIG = block([-1, -2], [2, 1], (x, y) => x >= 0 && x <= 1 && y >= -1 && y <= 0);

const canBeHit = (enemy: Occupant): boolean => enemy.data.canBeattack();
const takesSplash = (enemy: Occupant): boolean => enemy.data.canBeAdditionAttack();
const hasTarget = (cell: GameCell): boolean => cell.enemy?.data.canBeattack() ?? false;

/** Draws `count` random cells from `first`, topped up from `second`. */
function draw(count: number, first: GameCell[], second: GameCell[] = []): GameCell[] {
  const cells = chance.shuffle(first).slice(0, count);
  return cells.length < count ? [...cells, ...chance.shuffle(second).slice(0, count - cells.length)] : cells;
}

/** Target queries for skills, magic and monsters. No query changes the field. */
export class CellTargets extends CellPlan {
  // ---- random cells -------------------------------------------------------------------------------------------------

  getRandomCells_ForAttack(count: number, noBoss = false): GameCell[] {
    return draw(
      count,
      this.field.filter((cell) => hasTarget(cell) && !(noBoss && cell.enemy?.data.isBoss())),
    );
  }

  getRandomCells_ForEmpty(count: number): GameCell[] {
    return draw(count, this.emptyRows(2, 7));
  }

  /** Prefers the upper rows. `keepTopMiddle` leaves the boss's spawn area free. */
  getRandomCells_ForEmpty2(count: number, keepTopMiddle: boolean): GameCell[] {
    const free = (cell: GameCell): boolean => !keepTopMiddle || !isTopMiddle(cell, 1);
    return draw(count, this.emptyRows(2, 6).filter(free), this.emptyRows(7, 7).filter(free));
  }

  /** Prefers the upper spawn row. */
  getRandomCells_ForEmpty3(count: number, keepTopMiddle = false): GameCell[] {
    const free = (cell: GameCell): boolean => !keepTopMiddle || !isTopMiddle(cell, 0);
    return draw(count, this.emptyRows(1, 1).filter(free), this.emptyRows(2, 7).filter(free));
  }

  /** Bottom left cells of free 2 × 2 spots that do not overlap. */
  getRandomCells_ForBigMonster(count: number): GameCell[] {
    const taken = new Set<GameCell>();
    const spots: GameCell[] = [];
    for (const cell of this.field) {
      if (cell.index_Y < 2 || cell.index_X > COLUMNS - 2) continue;
      const four = this.offsets(
        cell,
        block([0, -1], [1, 0], () => false),
      );
      if (four.some((one) => one.enemy || taken.has(one))) continue;
      for (const one of four) taken.add(one);
      spots.push(cell);
    }
    return draw(count, spots);
  }

  getRandomCells_ForDilei(count: number): GameCell[] {
    const mines = this.all.filter((cell) => cell.getDileiValue() > 0).length;
    const room = this.rows(2, 7).filter((cell) => cell.getDileiValue() <= 0);
    return draw(
      Math.max(0, Math.min(MAX_MINES - mines, count)),
      room.filter((cell) => !cell.enemy),
      room.filter(({ enemy }) => enemy?.data.cellCount === 1 && takesSplash(enemy)),
    );
  }

  /** Next targets of a lightning chain, near ones first. */
  getRandomCells_ForLight(from: GameCell, count: number): GameCell[] {
    const anchors = this.field.filter(
      (cell) => cell.enemy && cell.isMain && cell.enemy !== from.enemy && takesSplash(cell.enemy),
    );
    if (anchors.length <= count) return anchors;
    const isNear = (cell: GameCell): boolean =>
      Math.abs(cell.index_X - from.index_X) <= 3 && Math.abs(cell.index_Y - from.index_Y) <= 3;
    return draw(
      count,
      anchors.filter(isNear),
      anchors.filter((cell) => !isNear(cell)),
    );
  }

  /** A random one-cell monster; with `lowestRow` only from the lowest row that has one. */
  getCellByKillOne(lowestRow: boolean): GameCell | null {
    const cells = this.field.filter((cell) => hasTarget(cell) && cell.enemy?.data.cellCount === 1);
    const lowest = cells.at(-1)?.index_Y;
    return chance.pick(lowestRow ? cells.filter((cell) => cell.index_Y === lowest) : cells);
  }

  getCellInTopEnemy(): GameCell | null {
    const cells = this.field.filter(hasTarget);
    return chance.pick(cells.filter((cell) => cell.index_Y === cells[0]?.index_Y));
  }

  /** The two lowest targets. */
  getColumnCells_ForZhongZhang(): GameCell[] {
    const anchors = this.field.filter((cell) => hasTarget(cell) && cell.isMain && cell.index_Y > 0);
    const bottom = anchors.filter((cell) => cell.index_Y === FIELD_ROWS - 1);
    const others = anchors
      .filter((cell) => cell.index_Y < FIELD_ROWS - 1)
      .sort((a, b) => b.index_Y - a.index_Y || a.index_X - b.index_X);
    return [...chance.shuffle(bottom), ...others].slice(0, 2);
  }

  // ---- areas with the most targets ----------------------------------------------------------------------------------

  /** Centre of the 3 × 3 block with the most occupants that take splash damage; on a tie, a block with a boss. */
  getMaxEnemyCellBy3x3(): GameCell | null {
    let best: GameCell | null = null;
    let most = 0;
    for (const centre of this.centres3()) {
      const enemies = this.distinct(this.around3(centre), takesSplash);
      if (enemies.length > most || (enemies.length === most && most > 0 && enemies.some((one) => one.data.isBoss()))) {
        best = centre;
        most = enemies.length;
      }
    }
    return best;
  }

  getCells_MaxEnemyBy3or3(): GameCell[] {
    return this.fullest(
      this.centres3().map((centre) => this.around3(centre)),
      canBeHit,
    );
  }

  getCells_MaxEnemyBy4or4(): GameCell[] {
    const blocks = this.field
      .filter(({ index_X: x, index_Y: y }) => x >= 1 && x <= 4 && y >= 1 && y <= 6)
      .map((cell) =>
        this.offsets(
          cell,
          block([-1, -1], [2, 2], () => false),
        ),
      );
    return this.fullest(blocks, takesSplash);
  }

  /** The fullest 3 × 3 block and the occupied cells on the path to it. */
  getCells_Fenghuolun(start: Point): { lineCells: GameCell[]; endCells: GameCell[] } {
    const endCells = this.getCells_MaxEnemyBy3or3();
    const centre = endCells[4] as GameCell;
    const lineCells = this.field.filter(
      (cell) =>
        cell.enemy &&
        takesSplash(cell.enemy) &&
        MathUtils.Instance.distancePointToSegment(
          cell.pos_X,
          cell.pos_Y,
          start.x,
          start.y,
          centre.pos_X,
          centre.pos_Y,
        ) <= WHEEL_REACH,
    );
    return { lineCells, endCells };
  }

  /** The two adjacent rows with the most targets, and the y of the line between them. */
  getCells_LongXi(): { cells: GameCell[]; posY: number } {
    let best = { cells: [] as GameCell[], posY: this.topOf(1) };
    for (let row = 1; row < FIELD_ROWS; row++) {
      const pair = (this.cells[row] as readonly GameCell[]).flatMap((cell) => [
        cell,
        this.getCellByIndex(cell.index_X, row - 1) as GameCell,
      ]);
      const cells = this.firstCells(pair, canBeHit);
      if (cells.length > best.cells.length) best = { cells, posY: this.topOf(row) };
    }
    return best;
  }

  /** A row with targets: the fullest or a random one. */
  getColumnCells_ForQifa(fullestFirst: boolean): GameCell[] {
    const rows = this.cells
      .slice(1, FIELD_ROWS)
      .map((cells) => ({ cells, count: cells.filter(hasTarget).length }))
      .filter(({ count }) => count > 0);
    const most = Math.max(...rows.map(({ count }) => count));
    const row = fullestFirst ? rows.find(({ count }) => count === most) : chance.pick(rows);
    return [...(row?.cells ?? (this.cells[4] as readonly GameCell[]))];
  }

  /** The targets of one column: the fullest or a random one. */
  getColumnCells_ForShuangtou(fullestFirst: boolean): GameCell[] {
    const columns = chance.shuffle(
      this.columns(0, COLUMNS - 1)
        .map((cells) => this.firstCells(cells, canBeHit))
        .filter((cells) => cells.length > 0),
    );
    const most = Math.max(...columns.map((cells) => cells.length));
    return (fullestFirst ? columns.find((cells) => cells.length === most) : columns[0]) ?? [];
  }

  /** The free cell with the most targets around it. */
  getEmptyCellByTuteng(): GameCell | null {
    let best: GameCell | null = null;
    let most = 0;
    for (const cell of this.emptyRows(3, FIELD_ROWS - 1)) {
      const count = this.offsets(cell, AROUND).filter(hasTarget).length;
      if (count <= most) continue;
      best = cell;
      most = count;
    }
    return best;
  }

  /** Centres that a beast skill on a block may be aimed at. */
  getRandoAllCell_ForBeastSkillOneCell(): GameCell[] {
    return this.centres3().filter((centre) =>
      this.around3(centre).some(
        ({ enemy }) => enemy && takesSplash(enemy) && enemy.data.type !== EEnemy_Type.SCENE_ITEM_RANKBOSS,
      ),
    );
  }

  /** The targets and the centre of a random 2 × 2 block that has targets. */
  getCellsByDaodan(): { enemys: Occupant[]; pos: Point } {
    const blocks = this.field
      .filter(({ index_X: x, index_Y: y }) => x <= COLUMNS - 2 && y >= 1 && y <= 7)
      .map((cell) => ({
        enemys: this.distinct(
          this.offsets(
            cell,
            block([0, 0], [1, 1], () => false),
          ),
          canBeHit,
        ),
        pos: { x: cell.pos_X + HALF, y: cell.pos_Y - HALF },
      }))
      .filter(({ enemys }) => enemys.length > 0);
    return chance.pick(blocks) ?? { enemys: [], pos: { x: 0, y: 0 } };
  }

  // ---- shapes around a cell ----------------------------------------------------------------------------------------

  /** The cell and its neighbours; with `big`, the cell and the ring around a 3 × 3 body. */
  getCellsByPriest(cell: GameCell, big: boolean): GameCell[] {
    return [cell, ...this.offsets(cell, big ? RING_2 : AROUND)];
  }

  /** The cells bordering an occupant of `cellCount` cells whose anchor is `cell`. */
  getCellsByBurnAoe(cell: GameCell, cellCount = 1): GameCell[] {
    return this.offsets(cell, cellCount === 9 ? RING_2 : cellCount === 4 ? RING_BIG : AROUND);
  }

  getCellsByKillEnemyFlag(cell: GameCell, big: boolean): GameCell[] {
    return this.offsets(cell, big ? BLOCK_5 : AROUND);
  }

  getCellsbyTwosides(cell: GameCell): GameCell[] {
    return this.withTargets(cell, [-1, 0], [1, 0]);
  }

  getCellsbyUpDown(cell: GameCell): GameCell[] {
    return this.withTargets(cell, [0, -1], [0, 1]);
  }

  /** A random target and all others in its row and column, optionally also on its diagonals. */
  getColumnCells_ForLeidian(diagonals: boolean): GameCell[] {
    const [first] = this.getRandomCells_ForAttack(1);
    if (!first) return [];
    const inLine = this.field.filter((cell) => {
      const dx = Math.abs(cell.index_X - first.index_X);
      const dy = Math.abs(cell.index_Y - first.index_Y);
      return dx === 0 || dy === 0 || (diagonals && dx === dy);
    });
    return this.firstCells([first, ...inLine], canBeHit);
  }

  // ---- bands of columns --------------------------------------------------------------------------------------------

  getColumnCells_FashionSkill(
    width = 2,
    x = 0,
    middle = false,
  ): { posXes: number[]; totalX: number; enemys: Occupant[] } {
    const along = x - GameConsts.SCENE_LEFT;
    const shift = width >= 3 || along % GameConsts.CELL_WIDTH < HALF ? 1 : 0;
    const column = Math.floor(along / GameConsts.CELL_WIDTH) - shift;
    const first = middle ? 2 : Math.max(0, Math.min(column, COLUMNS - width));
    const band = this.columns(first, first + width - 1);
    const posXes = band.map((cells) => (cells[0] as GameCell).pos_X);
    return { posXes, totalX: posXes.reduce((sum, at) => sum + at, 0), enemys: this.distinct(band.flat(), canBeHit) };
  }

  /** The two columns of a tornado and their targets. `liftable`: those with room to be pushed up one row, top first. */
  getColumnCells_ForLongjuanfeng(): { posXes: number[]; enemys: Occupant[]; liftable: Occupant[] } {
    const liftable: Occupant[] = [];
    const column = chance.pick(this.columns(0, COLUMNS - 1).filter((cells) => cells.some(hasTarget)));
    const right = Math.max(1, column?.[0]?.index_X ?? 1);
    const band = this.columns(right - 1, right);
    for (const cells of band) {
      let roomAbove = false;
      for (const cell of cells) {
        const { enemy } = cell;
        if (!enemy || !canBeHit(enemy)) roomAbove = !enemy;
        else if (roomAbove && enemy.data.cellCount === 1 && cell.index_Y >= 2) liftable.push(enemy);
        else roomAbove = false;
      }
    }
    return {
      posXes: band.map((cells) => (cells[0] as GameCell).pos_X),
      enemys: this.distinct(band.flat(), canBeHit),
      liftable,
    };
  }

  // ---- helpers ------------------------------------------------------------------------------------------------------

  private rows(from: number, to: number): GameCell[] {
    return this.field.filter((cell) => cell.index_Y >= from && cell.index_Y <= to);
  }

  /** The y of a row's upper edge. */
  private topOf(row: number): number {
    return (this.all[row * COLUMNS] as GameCell).endY;
  }

  private emptyRows(from: number, to: number): GameCell[] {
    return this.rows(from, to).filter((cell) => !cell.enemy);
  }

  /** Columns of the field, each from the top. */
  private columns(from: number, to: number): GameCell[][] {
    return Array.from({ length: to - from + 1 }, (_column, i) =>
      this.field.filter((cell) => cell.index_X === from + i),
    );
  }

  private offsets(cell: GameCell, offsets: readonly Offset[]): GameCell[] {
    return offsets
      .map(([dx, dy]) => this.getCellByIndex(cell.index_X + dx, cell.index_Y + dy))
      .filter((one) => one !== null && one.index_Y < FIELD_ROWS) as GameCell[];
  }

  private withTargets(cell: GameCell, ...offsets: Offset[]): GameCell[] {
    return [cell, ...this.offsets(cell, offsets).filter(hasTarget)];
  }

  private centres3(): GameCell[] {
    return this.field.filter(({ index_X: x, index_Y: y }) => x >= 1 && x <= 5 && y >= 1 && y <= 7);
  }

  /** The 3 × 3 block, row by row. */
  private around3(centre: GameCell): GameCell[] {
    return this.offsets(
      centre,
      block([-1, -1], [1, 1], () => false),
    );
  }

  private distinct(cells: Iterable<GameCell>, passes: (enemy: Occupant) => boolean): Occupant[] {
    const enemies: Occupant[] = [];
    this.checkCellEnemysOneAction(cells, passes, (enemy) => enemies.push(enemy));
    return enemies;
  }

  /** The first listed cell of each occupant that passes the test. */
  private firstCells(cells: Iterable<GameCell>, passes: (enemy: Occupant) => boolean): GameCell[] {
    const first: GameCell[] = [];
    this.checkCellEnemysOneAction(cells, passes, (_enemy, cell) => first.push(cell));
    return first;
  }

  /** The block with the most occupants that pass the test; on a tie, the last. */
  private fullest(blocks: GameCell[][], passes: (enemy: Occupant) => boolean): GameCell[] {
    let best: GameCell[] = [];
    let most = 0;
    for (const cells of blocks) {
      const count = this.distinct(cells, passes).length;
      if (count < most) continue;
      best = cells;
      most = count;
    }
    return best;
  }
}

/** Whether the cell is in the boss's spawn area, counted from row `top`. */
const isTopMiddle = ({ index_X: x, index_Y: y }: GameCell, top: number): boolean =>
  x >= 2 && x <= 4 && y >= top && y <= 3;
