import { GameConsts } from '#shell/data/GameConsts';
import type { BulletRow } from '#shell/tables/BulletJson';
import type { Flight } from '../core/bounce.ts';

/** What one bullet object carries from launch to launch, its flight among it. */
export class BulletData implements Flight {
  readonly id: number;
  readonly linkHero: number;
  readonly quality: number;
  /** Of one hit, before everything that changes it; set at the launch and not rounded. */
  damage = 0;
  /** Units a fixed step. */
  readonly speed = GameConsts.BULLET_SPEED;
  x = 0;
  y = 0;
  speedX = 0;
  speedY = 0;
  /** Element lent by the worn fashion, "" for none, and the chance that a hit casts its magic, per mille. */
  fashionFlag = '';
  fashionFlagOdds = 0;

  constructor(row: BulletRow) {
    this.id = row.id;
    this.linkHero = row.hero;
    this.quality = row.quality;
  }
}
