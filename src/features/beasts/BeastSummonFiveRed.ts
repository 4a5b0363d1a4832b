import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { BeastBadge } from './BeastBadge.ts';

/** Badge: there are enough vouchers for five summons. */
export class BeastSummonFiveRed extends BeastBadge {
  protected override waits(): boolean {
    return ItemManager.getInstance().hasEnough(EItemID.SummonVouchers, 5);
  }
}
