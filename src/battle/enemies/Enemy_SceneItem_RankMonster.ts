import type { Point } from '#engine';
import { playSound } from '#ui/audio';
import { LevelManager } from '../levels/LevelManager.ts';
import { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Type } from './EnemyConst.ts';
import { throwPiece } from './throwPiece.ts';

/** Seconds of game time until it has landed. */
const FLIGHT_SECONDS = 0.8;

/** A piece of the ranked boss. Damage to it adds to the score and never kills it. */
export class Enemy_SceneItem_RankMonster extends Enemy_Monster {
  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_RANKMONSTER, 1, undefined);
  }

  /** Occupies its cell at once; bullets pass through until it has landed. */
  flyFrom(place: Point): void {
    const { node, data, behavior } = this;
    data.isInvisible = true;
    node.active = false;
    throwPiece('RankMonster', place, { x: node.x, y: node.y }, FLIGHT_SECONDS);
    behavior.later(FLIGHT_SECONDS, () => {
      node.active = true;
      data.isInvisible = false;
      behavior.view.playSpawn();
      playSound('enemyShow', false, 100);
      this.cellDilei();
    });
  }

  /** It has no hit points of its own. */
  override setTotalHp(): void {}

  override subHp(amount: number): void {
    LevelManager.getInstance().level_rank.addDamage(amount);
    this.behavior.doBeAttack();
  }

  override checkAttack(): boolean {
    return false;
  }

  override doOut(): void {
    this.die();
  }

  /** Its death has no effects. */
  override die(): void {
    if (!this.data.isDie) this.leave();
  }
}
