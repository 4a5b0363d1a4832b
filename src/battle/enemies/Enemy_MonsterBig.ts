import { LoaderManager } from '#ui/assets/LoaderManager';
import { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Type } from './EnemyConst.ts';

const BAR_SCALE = 1.7;

/** A 2 × 2 monster. Its node is on the bottom left cell and its figure in the centre. It always walks. */
export class Enemy_MonsterBig extends Enemy_Monster {
  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.MONSTER_BIG, 4, LoaderManager.getInstance().prefabGame_EnemyHpBar);
    this.hpBar?.node.setScale(BAR_SCALE);
  }
}
