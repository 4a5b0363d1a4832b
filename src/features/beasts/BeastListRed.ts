import { BeastBadge } from './BeastBadge.ts';
import { BeastManager } from './BeastManager.ts';

/** Badge: a beast has enough shards to be unlocked or upgraded. */
export class BeastListRed extends BeastBadge {
  protected override waits(): boolean {
    return BeastManager.getInstance().beastList.some((info) => info.isRed());
  }
}
