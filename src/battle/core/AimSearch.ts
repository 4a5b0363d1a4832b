import type { Point } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { aboveOf, sideOf, Turn } from './bounce.ts';
import type { CellGrid } from './CellGrid.ts';
import { chance } from './chance.ts';
import { launchTowards, type WalkRules, walkPath } from './flight.ts';
import type { GameCell } from './GameCell.ts';

const { SCENE_LEFT, SCENE_RIGHT, HERO_Y, AUTO_END_X, AUTO_END_Y, CELL_NUM_X } = GameConsts;
/** Degrees between two angles that are tried. */
const SWEEP = 0.5;
const STEPS = 300;
/** Height above the hero at which the flattest shot meets the wall. */
const FLATTEST = 70;
const FALLBACK_SPREAD = 250;
const RADIANS = Math.PI / 180;

interface Found {
  /** Degrees above the horizontal. */
  angle: number;
  point: Point;
}

/** Finds a shot for auto aim: the flattest angle whose path hits a target from the side. */
export class AimSearch {
  constructor(
    private readonly grid: CellGrid,
    private readonly heroX: number,
  ) {}

  /**
   * Returns the point to aim at. `cell` (7 × row + column) is a cell to reach, 0 for any target. `blind` skips the
   * search.
   */
  find(cell: number, blind: boolean): Point {
    if (blind) return this.fallback();
    const hits =
      cell > 0
        ? (point: Point) => this.checkAutoLineByTarget(point, cell)
        : (point: Point) => this.checkAutoLine(point);
    const left = this.sweep(SCENE_LEFT, hits);
    const right = this.sweep(SCENE_RIGHT, hits);
    if (left && (!right || left.angle < right.angle)) return left.point;
    return right?.point ?? this.fallback();
  }

  /** True if the first obstacle on the path is an attackable occupant, entered from the side. */
  checkAutoLine(point: Point): boolean {
    return this.walk(point, 1, (from, to, turn) =>
      turn !== Turn.NONE && from.index_Y === to.index_Y ? (to.enemy?.data.canBeattack() ?? false) : null,
    );
  }

  /** True if the path reaches the cell before bouncing off anything but the side walls. */
  checkAutoLineByTarget(point: Point, cell: number): boolean {
    return this.walk(point, Number.POSITIVE_INFINITY, (from, to) => {
      if (CELL_NUM_X * to.index_Y + to.index_X !== cell) return null;
      if (from.index_X === to.index_X || from.index_Y === to.index_Y) return true;
      const free = !sideOf(this.grid, from, to)?.hasObstacle() && !aboveOf(this.grid, from, to)?.hasObstacle();
      return free || null;
    });
  }

  private walk(
    point: Point,
    walls: number,
    enter: (from: GameCell, to: GameCell, turn: Turn) => boolean | null,
  ): boolean {
    const rules: WalkRules = { bounces: false, walls, enter };
    return walkPath(this.grid, launchTowards(this.heroX, point), STEPS, rules);
  }

  /** Tries the angles towards one wall, the flattest first. */
  private sweep(wall: number, hits: (point: Point) => boolean): Found | null {
    const width = Math.abs(wall - this.heroX);
    for (let angle = Math.atan2(FLATTEST, width) / RADIANS; angle < 90; angle += SWEEP) {
      const point = { x: wall, y: HERO_Y + width * Math.tan(angle * RADIANS) };
      if (hits(point)) return { angle, point };
    }
    return null;
  }

  /** A random low point on the side away from the hero. */
  private fallback(): Point {
    return { x: this.heroX >= 0 ? -AUTO_END_X : AUTO_END_X, y: AUTO_END_Y + FALLBACK_SPREAD * chance.roll() };
  }
}
