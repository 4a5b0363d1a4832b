import { FashionBadge } from './FashionBadge.ts';
import { FashionManager } from './FashionManager.ts';

/** Badge rule: a fashion can be upgraded. */
export class RedFashionCanLvUpStar extends FashionBadge {
  protected override isDue(): boolean {
    return FashionManager.getInstance().fashionInfoList.some(({ isCanStarLevelUp }) => isCanStarLevelUp);
  }
}
