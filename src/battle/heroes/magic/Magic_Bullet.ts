import type { Node } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { chance } from '../../core/chance.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { EnemyManager } from '../../enemies/EnemyManager.ts';
import { HeroManager } from '../HeroManager.ts';
import { Magic_Base } from './Magic_Base.ts';

/** Units and degrees a step. */
const SPEED = 15;
const ROTATION_SPEED = 12.5;
/** Steps that it flies straight, and after which it cannot miss any more. */
const STRAIGHT = 2;
const CURVES = 15;
const DEGREES = 180 / Math.PI;

/** An arrow that leaves the main hero somehow and finds its target. */
export class Magic_Bullet extends Magic_Base {
  /** Turned to where it flies; upright it flies up. */
  body!: Node;
  /** When its target falls it takes any other one, not the weakest. */
  _isRandom = false;

  private x = 0;
  private y = 0;
  /** Degrees to the left of upwards. */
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
      this.giveBack(this);
      return;
    }
    this.tracking(cell);
    this.x -= Math.sin(this.angle / DEGREES) * SPEED;
    this.y += Math.cos(this.angle / DEGREES) * SPEED;
    if (Math.hypot(cell.pos_X - this.x, cell.pos_Y - this.y) > SPEED) return;
    this.attack();
    this.giveBack(this);
  }

  /** The target's cell; that of another one when it has fallen. */
  private aim(): GameCell | null {
    const enemy = this.tagertCell?.enemy;
    if (!enemy || enemy.data.isDie) {
      const { data_all } = EnemyManager.getInstance();
      const next = this._isRandom ? data_all.findRandomCanbeAttackMonster() : data_all.findMinHpMonster();
      this.tagertCell = next?.cell ?? null;
    }
    return this.tagertCell;
  }

  /** Turns towards the target, and looks straight at it once it nearly does. */
  private tracking(cell: GameCell): void {
    if (++this.time_tracking <= STRAIGHT) return;
    const wanted = Math.atan2(this.x - cell.pos_X, cell.pos_Y - this.y) * DEGREES;
    const off = ((((wanted - this.angle) % 360) + 540) % 360) - 180;
    if (this.time_tracking > CURVES || Math.abs(off) < 2 * ROTATION_SPEED) this.angle = wanted;
    else this.angle += Math.sign(off) * ROTATION_SPEED;
  }

  /** Once a frame. */
  override update(): void {
    this.show();
  }

  private show(): void {
    this.node.setPosition(this.x, this.y);
    this.body.angle = this.angle;
  }
}
