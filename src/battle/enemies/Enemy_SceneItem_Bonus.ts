/*
 * Runs a chest that waits on its cell until a hit opens it or it reaches the last row. A hit goes
 * through `die`, which grants the pick and leaves the rest to the clip control's death animation.
 * At the last row it leaves without granting anything.
 */
import { GameControl } from '../core/GameControl.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { Enemy_SceneItem } from './Enemy_SceneItem.ts';
import { EEnemy_Type } from './EnemyConst.ts';
import { SceneItemClipControl } from './SceneItemClipControl.ts';

/** A chest that gives one bonus pick when it is hit. */
export class Enemy_SceneItem_Bonus extends Enemy_SceneItem {
  private control_clip!: SceneItemClipControl;

  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_BONUS);
    this.control_clip = this.node.get(SceneItemClipControl) as SceneItemClipControl;
    this.control_clip.init(this);
  }

  override reset(): void {
    super.reset();
    this.control_clip.playShow();
  }

  override beAttack(): boolean {
    if (this.data.isDie) return false;
    this.die();
    return true;
  }

  override die(): void {
    const { cell, data } = this;
    if (data.isDie || !cell) return;
    // Set before the bonus is granted, so a further hit can't grant a second one. The base class's
    // `die` is bypassed, since it would leave at once without the animation.
    data.isDie = true;
    EffecManager.getInstance().showEffect_Bonus(cell);
    GameControl.getInstance().getBonus();
    this.clearCell();
    this.control_clip.playDie();
  }

  /** It is lost when it reaches the last row. */
  override checkAttack(): boolean {
    if (this.isAtEnd && !this.data.isDie) this.leave();
    return false;
  }

  override clear(): void {
    this.control_clip.clear();
    super.clear();
  }
}
