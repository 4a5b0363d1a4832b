import { FashionBadge } from './FashionBadge.ts';
import { FashionManager } from './FashionManager.ts';

/** A fashion can rise a star. */
export class RedFashionCanLvUpStar extends FashionBadge {
  protected override isDue(): boolean {
    return FashionManager.getInstance().fashionInfoList.some(({ isCanStarLevelUp }) => isCanStarLevelUp);
  }
}
