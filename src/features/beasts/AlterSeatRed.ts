import { BeastBadge } from './BeastBadge.ts';
import { BeastManager } from './BeastManager.ts';

/** Badge: there is an empty seat and an unseated beast. */
export class AlterSeatRed extends BeastBadge {
  protected override waits(): boolean {
    const beasts = BeastManager.getInstance();
    return beasts.hasEmptySite() && beasts.hasIdleBeast();
  }
}
