import { BeastBadge } from './BeastBadge.ts';
import { BeastManager } from './BeastManager.ts';

/** Today's free voucher has not been looked at. */
export class BeastSummonRed extends BeastBadge {
  protected override waits(): boolean {
    return BeastManager.getInstance().isSummonAdRed();
  }
}
