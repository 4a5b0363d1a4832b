import '../../src/main.ts';
import { loadBattle, TestField } from '#battle/enemies/testField';
import { BulletManager } from '#battle/heroes/BulletManager';
import type { Hero } from '#battle/heroes/Hero';
import type { Point } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';

/** More hit points than any volley takes. */
const HP = 1e15;

/** A volley on a crowded field that never gets smaller, without frames: steps alone. */
export class Volley {
  /** Cells that are taken; the others leave the bullets ways through. */
  static readonly cells: readonly { column: number; row: number }[] = Array.from({ length: 30 }, (_, i) => {
    const place = (i * 17) % 56;
    return { column: place % 7, row: 1 + Math.floor(place / 7) };
  });

  static async open(obstacle: 'monster' | 'stone', bullets: number): Promise<Volley> {
    const { debug } = console;
    console.debug = () => {}; // the tables name themselves as they are read
    await loadBattle();
    console.debug = debug;
    return new Volley(obstacle, bullets);
  }

  private readonly manager = BulletManager.getInstance();
  private readonly hero: Hero;
  private launched = 0;

  private constructor(
    obstacle: 'monster' | 'stone',
    readonly bullets: number,
  ) {
    const field = new TestField();
    this.hero = field.addHero();
    for (const { column, row } of Volley.cells) {
      const cell = field.cell(column, row);
      if (obstacle === 'monster') field.enemies.newEnemy_Normal(cell, 11, HP, 1);
      else field.enemies.newEnemy_Stone(cell, 1);
    }
    this.fill();
  }

  /** Launches anew what has come home; `place` tells from where, the hero if it does not. */
  fill(place: (bullet: number) => Point = () => ({ x: 0, y: GameConsts.HERO_Y })): void {
    const { data_all } = this.manager;
    while (data_all.bullets.length < this.bullets) {
      const { x, y } = place(this.launched);
      const speed = Volley.speed(this.launched++);
      this.manager.newBullet(data_all.getBulletInfo(0), x, y, speed.x, speed.y, this.hero);
    }
  }

  /** Ends the volley. */
  recall(): void {
    this.manager.startRecover();
    while (this.manager.data_all.bullets.length > 0) this.step();
  }

  step(): void {
    this.manager.mUpdate();
  }

  /** In all directions, none of them flat. */
  static speed(bullet: number): Point {
    const angle = 0.3 + 2.5 * ((bullet * 0.618) % 1);
    return { x: Math.cos(angle) * GameConsts.BULLET_SPEED, y: Math.sin(angle) * GameConsts.BULLET_SPEED };
  }
}
