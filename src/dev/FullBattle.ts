import { CellManager } from '#battle/core/CellManager';
import type { GameCell } from '#battle/core/GameCell';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { BulletManager } from '#battle/heroes/BulletManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { director, frames, type Point } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';

/** More hit points than any volley takes. */
const HP = 1e15;
const PLAIN_MONSTER = 11;
/** Columns that usually stay free, so that bullets get everywhere. */
const LANES = [0, 4];

/** The fullest possible battlefield, for benchmarks: monsters that cannot die, and a volley of constant size. */
export class FullBattle {
  private readonly manager = BulletManager.getInstance();
  private launched = 0;

  constructor(
    readonly bullets = 300,
    place = (cell: GameCell): unknown => EnemyManager.getInstance().newEnemy_Normal(cell, PLAIN_MONSTER, HP, 1),
    cells: readonly GameCell[] = FullBattle.cells,
  ) {
    EnemyManager.getInstance().clearAll();
    for (const cell of cells) place(cell);
    this.fill();
  }

  /** The cells that get a monster by default. */
  static get cells(): GameCell[] {
    return CellManager.getInstance().field.filter(({ index_X, index_Y }) => index_Y > 0 && !LANES.includes(index_X));
  }

  /** Replaces the bullets that have returned. `origin` gives each one's starting point; the default is the hero. */
  fill(origin: (bullet: number) => Point = () => ({ x: 0, y: GameConsts.HERO_Y })): void {
    const { data_all } = this.manager;
    const { mainHero } = HeroManager.getInstance();
    while (data_all.bullets.length < this.bullets) {
      const { x, y } = origin(this.launched);
      const speed = FullBattle.speed(this.launched++);
      this.manager.newBullet(data_all.getBulletInfo(0), x, y, speed.x, speed.y, mainHero);
    }
  }

  /** One fixed step of the bullets alone. */
  step(): void {
    this.manager.mUpdate();
  }

  /** Ends the volley. */
  recall(): void {
    this.manager.startRecover();
    while (this.manager.data_all.bullets.length > 0) this.step();
  }

  /** Velocity of the n-th bullet: spread over all directions except nearly horizontal ones. */
  static speed(bullet: number): Point {
    const angle = 0.3 + 2.5 * ((bullet * 0.618) % 1);
    return { x: Math.cos(angle) * GameConsts.BULLET_SPEED, y: Math.sin(angle) * GameConsts.BULLET_SPEED };
  }

  /**
   * Milliseconds of script for each of `count` frames with every cell occupied, measured after `before` warm-up frames.
   * Needs a running battle in a browser.
   */
  static async frames(count: number, before = 60): Promise<number[]> {
    const battle = new FullBattle(undefined, undefined, CellManager.getInstance().field);
    const measured: number[] = [];
    frames.stop();
    for (let i = 0; i < before + count; i++) {
      await new Promise(requestAnimationFrame);
      battle.fill();
      const from = performance.now();
      director.tick(1 / 60);
      if (i >= before) measured.push(performance.now() - from);
    }
    frames.start();
    return measured;
  }
}
