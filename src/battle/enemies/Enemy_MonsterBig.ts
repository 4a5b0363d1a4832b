import { LoaderManager } from '#ui/assets/LoaderManager';
import { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Type } from './EnemyConst.ts';

const BAR_SCALE = 1.7;

/** A monster of two cells by two; its node stands on the bottom left one, its body in the middle. It always walks. */
export class Enemy_MonsterBig extends Enemy_Monster {
  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.MONSTER_BIG, 4, LoaderManager.getInstance().prefabGame_EnemyHpBar);
    this.hpBar?.node.setScale(BAR_SCALE);
  }
}
