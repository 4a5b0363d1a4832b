import { GameConsts } from '#shell/data/GameConsts';
import type { BulletRow } from '#shell/tables/BulletJson';
import type { Flight } from '../core/bounce.ts';

/** The state of one bullet object, including its position and velocity. Reused between launches. */
export class BulletData implements Flight {
  readonly id: number;
  readonly linkHero: number;
  readonly quality: number;
  /** Base damage of one hit. Set at launch and not rounded. */
  damage = 0;
  /** Units per fixed step. */
  readonly speed = GameConsts.BULLET_SPEED;
  x = 0;
  y = 0;
  speedX = 0;
  speedY = 0;
  /** Element of the worn fashion ("" for none), and the chance per mille that a hit casts its magic. */
  fashionFlag = '';
  fashionFlagOdds = 0;

  constructor(row: BulletRow) {
    this.id = row.id;
    this.linkHero = row.hero;
    this.quality = row.quality;
  }
}
