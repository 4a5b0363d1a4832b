/*
 * Counts down the hits on a wall and shows the number left on its label. setHp() starts the count,
 * beAttack() lowers it and calls the inherited die() at zero.
 */
import { tween, tweens } from '#engine';
import { timeBySpeed } from '../core/SpeedManager.ts';
import type { EnemySave } from './Enemy_Base.ts';
import { Enemy_SceneItem } from './Enemy_SceneItem.ts';
import { EEnemy_Type } from './EnemyConst.ts';

interface WallSave extends EnemySave {
  /** Hits left. */
  hp: number;
  /** Always 1: there is only one sprite. */
  _stoneFrameId: number;
}

/** A wall that breaks after a fixed number of hits, whatever their damage. */
export class Enemy_SceneItem_StoneWall extends Enemy_SceneItem {
  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_STONEWALL);
  }

  setHp(hits: number): void {
    this.data.hp_total = hits;
    this.data.hp_current = hits;
    this.refreshHp();
  }

  private refreshHp(): void {
    this.setText(this.node.find('lb_hp'), this.data.hp_current);
  }

  override beAttack(): boolean {
    const { data, body } = this;
    if (data.isDie) return false;
    data.hp_current = Math.max(0, data.hp_current - 1);
    this.refreshHp();
    if (data.hp_current === 0) {
      this.die();
      return false;
    }
    // Stops the squash of the previous hit, so that tweens do not overlap and each hit starts from
    // the same shape.
    tweens.stopTarget(body);
    body.setScale(1.1, 0.92);
    tween(body).to(timeBySpeed(0.12), { scaleX: 1, scaleY: 1 }).start();
    return false;
  }

  override getSaveObj(): WallSave {
    return { ...super.getSaveObj(), _stoneFrameId: 1, hp: this.data.hp_current };
  }

  override setSaveObj(save?: Partial<WallSave> | null): void {
    if (!save) return;
    super.setSaveObj(save);
    // Only the hits left are saved, so a wall of 5 with 2 left comes back as 2 of 2. A missing or
    // zero count becomes 1, and the next hit breaks the wall.
    this.setHp(save.hp || 1);
  }
}
