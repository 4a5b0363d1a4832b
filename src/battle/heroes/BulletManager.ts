import { GameData } from '#shell/data/GameData';
import { singleton } from '#shell/events/singleton';
import { battleHooks } from '../core/battleHooks.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameScene } from '../core/GameScene.ts';
import { RecordManager } from '../levels/RecordManager.ts';
import type { Bullet } from './Bullet.ts';
import { BulletAllData } from './BulletAllData.ts';
import { EBulletEffect_Type } from './BulletConsts.ts';
import type { BulletInfo } from './BulletInfo.ts';
import type { Hero } from './Hero.ts';
import { HeroManager } from './HeroManager.ts';

/** Launches, moves and recycles all bullets of the battle. */
export class BulletManager {
  static getInstance(): BulletManager {
    return singleton(BulletManager);
  }

  readonly data_all = new BulletAllData();
  /** Whether bullets draw a trail. */
  isShowPart = true;

  parseConf(): void {
    this.data_all.parseConf();
  }

  newBullet(
    info: BulletInfo | undefined,
    x: number,
    y: number,
    speedX: number,
    speedY: number,
    owner: Hero | null,
    isCopy = false,
  ): void {
    if (!info) return;
    // The sword takes the skin and the element of the worn fashion's bullet.
    const dress = info.id === 0 ? this.data_all.getBulletInfo(battleHooks.upFashionBulletId()) : undefined;
    const worn = dress && dress.id > 0 ? dress : undefined;
    const bullet = this.data_all.getBullet(info.id, worn?.id);
    if (!bullet) return;
    bullet.resetFashionData(worn?.config?.flag, worn?.getEffectValue(EBulletEffect_Type.FLAG_ODDS));
    if (bullet.node.parent) bullet.node.active = true;
    else GameScene.getInstance()?.addBullet(bullet);
    bullet.setInfo(info, owner);
    bullet.begin(x, y, speedX, speedY, isCopy);
    RecordManager.getInstance().shoot();
  }

  removeBullet(bullet: Bullet): void {
    bullet.node.active = false;
    this.data_all.removeBullet(bullet);
    GameControl.getInstance().checkShootOver();
  }

  /** One fixed step. Iterates backwards, as bullets may be removed; new copies first move in the next step. */
  mUpdate(): void {
    const { bullets } = this.data_all;
    for (let i = bullets.length - 1; i >= 0; i--) bullets[i]?.mUpdate();
  }

  /** Draws the bullets, interpolated by `ratio` between the last two steps. */
  show(ratio: number): void {
    for (const bullet of this.data_all.bullets) bullet.show(ratio);
  }

  startRecover(): void {
    const { bullets } = this.data_all;
    for (let i = bullets.length - 1; i >= 0; i--) bullets[i]?.startRecove();
  }

  /** The bullet for a box that specifies none: sometimes one of the team's, otherwise the sword. */
  getRandBulletId(): number {
    const ids = HeroManager.getInstance().getBulletIdsByTeam();
    if (ids.length === 0 || this.roll(1000) >= 200) return 0;
    return ids[Math.floor(this.roll(ids.length))] as number;
  }

  /** May replace `id` with another bullet of the team; the chance grows with the size of the team. */
  getRandBulletIdWithOutId(id: number): number {
    const heroes = HeroManager.getInstance();
    const ids = heroes.getBulletIdsByTeam().filter((other) => other !== id);
    if (ids.length === 0) return this.roll(1) < 0.7 ? id : 0;
    const chance = 300 + 50 * Math.max(0, heroes.getTeamHeros().length - 2);
    return this.roll(1000) < chance ? (ids[Math.floor(this.roll(ids.length))] as number) : id;
  }

  clearAll(): void {
    this.data_all.clear();
  }

  private roll(below: number): number {
    return GameData.getInstance().currentData.getFinghtRandom(0, below);
  }
}
