import { BeastBadge } from './BeastBadge.ts';
import { BeastManager } from './BeastManager.ts';

/** Badge: the player has not seen today's free voucher. */
export class BeastSummonRed extends BeastBadge {
  protected override waits(): boolean {
    return BeastManager.getInstance().isSummonAdRed();
  }
}
