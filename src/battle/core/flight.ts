import type { Point } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { MathUtils } from '#shell/util/MathUtils';
import { bend, type Flight, Turn, turnBetween } from './bounce.ts';
import type { CellGrid } from './CellGrid.ts';
import type { GameCell } from './GameCell.ts';

const { SCENE_LEFT, SCENE_RIGHT, SCENE_TOP, SCENE_BOTTOM, HERO_Y, BULLET_SPEED } = GameConsts;

export interface WalkRules {
  /** Whether the path continues after hitting an occupant or the top edge. */
  bounces: boolean;
  /** Number of side-wall bounces allowed. */
  walls: number;
  /** Called with every position on the path. */
  visit?(x: number, y: number): void;
  /** Called for every cell entered. A boolean result ends the walk and is returned. */
  enter?(from: GameCell, to: GameCell, turn: Turn): boolean | null;
}

/** Start position and velocity of a bullet aimed at `target`. */
export function launchTowards(heroX: number, target: Point): Flight {
  const speed = MathUtils.Instance.getSpeedTo(BULLET_SPEED, heroX, HERO_Y, target.x, target.y);
  return { x: heroX, y: HERO_Y, speedX: speed.x, speedY: speed.y };
}

/** Follows a bullet's path for at most `steps` steps. Returns the result of `enter`, or false if it gave none. */
export function walkPath(grid: CellGrid, flight: Flight, steps: number, rules: WalkRules): boolean {
  let contacts = 0;
  for (let step = 0; step < steps; step++) {
    const { x, y } = flight;
    rules.visit?.(x, y);
    if (y + flight.speedY <= SCENE_BOTTOM && flight.speedY < 0) return false;
    if (x + flight.speedX < SCENE_LEFT || x + flight.speedX >= SCENE_RIGHT) {
      flight.speedX = -flight.speedX;
      if (++contacts > rules.walls) return false;
    }
    if (y + flight.speedY >= SCENE_TOP) {
      if (!rules.bounces) return false;
      flight.speedY = -flight.speedY;
    } else {
      const from = grid.getCellByPostion(x, y);
      const to = grid.getCellByPostion(x + flight.speedX, y + flight.speedY);
      if (from && to && from !== to) {
        const turn = turnBetween(grid, from, to, flight);
        const answer = rules.enter?.(from, to, turn) ?? null;
        if (answer !== null) return answer;
        if (turn !== Turn.NONE && !rules.bounces) return false;
        bend(flight, turn, from, to);
      }
    }
    flight.x = x + flight.speedX;
    flight.y = y + flight.speedY;
  }
  return false;
}
