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

/** A battlefield as full as it gets, for the benches: monsters that nothing fells, and a volley that never gets smaller. */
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

  /** The cells that are taken, unless others are named. */
  static get cells(): GameCell[] {
    return CellManager.getInstance().field.filter(({ index_X, index_Y }) => index_Y > 0 && !LANES.includes(index_X));
  }

  /** Launches anew what has come home; `place` tells from where, the hero if it does not. */
  fill(place: (bullet: number) => Point = () => ({ x: 0, y: GameConsts.HERO_Y })): void {
    const { data_all } = this.manager;
    const { mainHero } = HeroManager.getInstance();
    while (data_all.bullets.length < this.bullets) {
      const { x, y } = place(this.launched);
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

  /** In all directions, none of them flat. */
  static speed(bullet: number): Point {
    const angle = 0.3 + 2.5 * ((bullet * 0.618) % 1);
    return { x: Math.cos(angle) * GameConsts.BULLET_SPEED, y: Math.sin(angle) * GameConsts.BULLET_SPEED };
  }

  /**
   * Milliseconds of script for each of so many frames, every cell taken, once numbers fly and trails are long. In a
   * battle on a page.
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
