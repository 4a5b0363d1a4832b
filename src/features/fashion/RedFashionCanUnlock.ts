import { FashionBadge } from './FashionBadge.ts';
import { FashionManager } from './FashionManager.ts';

/** Badge rule: a fashion can be unlocked. */
export class RedFashionCanUnlock extends FashionBadge {
  protected override isDue(): boolean {
    return FashionManager.getInstance().fashionInfoList.some(({ isCanUnlock }) => isCanUnlock);
  }
}
