import { EEnemy_Type } from '#battle/enemies/EnemyConst';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { ILevelAnalyDamageType } from '#battle/heroes/DamageOpt';
import { EFlag_Type } from '#shell/data/GameConsts';

const BULLET = { type: ILevelAnalyDamageType.bullet, flag: EFlag_Type.Physics };

/** Hits the weak spot of the ranked boss with `bullets` bullets, or until it breaks. */
export function strikeWeakSpot(bullets = Number.POSITIVE_INFINITY): void {
  const boss = EnemyManager.getInstance().getEnemyByType(EEnemy_Type.SCENE_ITEM_RANKBOSS);
  for (let i = 0; i < bullets && boss && !boss.data.isDie; i++) boss.beAttack(1, BULLET);
}
