import { HeroManager } from '#battle/heroes/HeroManager';
import { loadBattle, TestField } from '#battle/enemies/testField';
import { BulletManager } from '#battle/heroes/BulletManager';
import { director } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { type Measurement, median } from './Measurement.ts';

const BULLETS = 300;
const MONSTERS = 30;
/** More than any volley takes. */
const HP = 1e15;

/** A crowded field with a volley in the air that never gets smaller. */
class Volley {
  private readonly manager = BulletManager.getInstance();
  private readonly field = new TestField();
  private launched = 0;

  constructor() {
    this.field.addHero();
    for (let i = 0; i < MONSTERS; i++) {
      const place = (i * 17) % 63;
      this.field.enemies.newEnemy_Normal(this.field.cell(place % 7, Math.floor(place / 7)), 11, HP, 1);
    }
    this.fill();
  }

  fill(): void {
    const { data_all } = this.manager;
    while (data_all.bullets.length < BULLETS) {
      const angle = 0.3 + 2.5 * ((this.launched++ * 0.618) % 1);
      const x = Math.cos(angle) * GameConsts.BULLET_SPEED;
      const y = Math.sin(angle) * GameConsts.BULLET_SPEED;
      const { mainHero } = HeroManager.getInstance();
      this.manager.newBullet(data_all.getBulletInfo(0), 0, GameConsts.HERO_Y, x, y, mainHero);
    }
  }

  step(): void {
    this.manager.mUpdate();
  }
}

async function measure() {
  for (const kind of ['log', 'debug', 'info', 'warn'] as const) console[kind] = () => {};
  await loadBattle();
  const volley = new Volley();
  const times: number[] = [];
  for (let frame = 0; frame < 1500; frame++) {
    const from = performance.now();
    volley.step();
    times.push(performance.now() - from);
    volley.fill();
    director.tick(1 / 60);
  }
  return (median(times.slice(500)) * 1e6) / BULLETS;
}
console.info(await measure());
console.error(await measure());
