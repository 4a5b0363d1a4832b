import type { Node } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { chance } from '../../core/chance.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { EnemyManager } from '../../enemies/EnemyManager.ts';
import { HeroManager } from '../HeroManager.ts';
import { Magic_Base } from './Magic_Base.ts';

/** Speed in units, and turn rate in degrees, per step. */
const SPEED = 15;
const ROTATION_SPEED = 12.5;
/** Steps of straight flight, and the step after which the arrow cannot miss. */
const STRAIGHT = 2;
const CURVES = 15;
const DEGREES = 180 / Math.PI;

/** A homing arrow that leaves the main hero in a random direction. */
export class Magic_Bullet extends Magic_Base {
  /** Rotated to the direction of flight; angle 0 is up. */
  body!: Node;
  /** When its target dies, it picks a random one instead of the weakest. */
  _isRandom = false;

  private x = 0;
  private y = 0;
  /** Direction in degrees, counterclockwise from up. */
  private angle = 0;
  private time_tracking = 0;

  override begin(cell: GameCell): void {
    super.begin(cell);
    this.x = HeroManager.getInstance().getMainHeroX();
    this.y = GameConsts.HERO_Y;
    this.angle = (15 + 90 * chance.roll()) * (chance.roll() < 0.5 ? 1 : -1);
    this.time_tracking = 0;
    this.show();
  }

  override mUpdate(): void {
    const cell = this.aim();
    if (!cell) {
      this.recycle(this);
      return;
    }
    this.tracking(cell);
    this.x -= Math.sin(this.angle / DEGREES) * SPEED;
    this.y += Math.cos(this.angle / DEGREES) * SPEED;
    if (Math.hypot(cell.pos_X - this.x, cell.pos_Y - this.y) > SPEED) return;
    this.attack();
    this.recycle(this);
  }

  /** The target's cell. Picks a new target if the old one has died. */
  private aim(): GameCell | null {
    const enemy = this.tagertCell?.enemy;
    if (!enemy || enemy.data.isDie) {
      const { data_all } = EnemyManager.getInstance();
      const next = this._isRandom ? data_all.findRandomCanbeAttackMonster() : data_all.findMinHpMonster();
      this.tagertCell = next?.cell ?? null;
    }
    return this.tagertCell;
  }

  /** Turns towards the target, snapping to it when the remaining angle is small. */
  private tracking(cell: GameCell): void {
    if (++this.time_tracking <= STRAIGHT) return;
    const wanted = Math.atan2(this.x - cell.pos_X, cell.pos_Y - this.y) * DEGREES;
    const off = ((((wanted - this.angle) % 360) + 540) % 360) - 180;
    if (this.time_tracking > CURVES || Math.abs(off) < 2 * ROTATION_SPEED) this.angle = wanted;
    else this.angle += Math.sign(off) * ROTATION_SPEED;
  }

  override update(): void {
    this.show();
  }

  private show(): void {
    this.node.setPosition(this.x, this.y);
    this.body.angle = this.angle;
  }
}
