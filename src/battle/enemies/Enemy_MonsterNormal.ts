/*
 * Sets up the one-cell monster with the common enemy health bar; everything else is inherited.
 */
import { LoaderManager } from '#ui/assets/LoaderManager';
import { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Type } from './EnemyConst.ts';

/** A monster of one cell. */
export class Enemy_MonsterNormal extends Enemy_Monster {
  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.MONSTER, 1, LoaderManager.getInstance().prefabGame_EnemyHpBar);
  }
}
