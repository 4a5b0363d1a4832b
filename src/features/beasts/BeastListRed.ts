import { BeastBadge } from './BeastBadge.ts';
import { BeastManager } from './BeastManager.ts';

/** The shards of a beast are enough for its next step. */
export class BeastListRed extends BeastBadge {
  protected override waits(): boolean {
    return BeastManager.getInstance().beastList.some((info) => info.isRed());
  }
}
