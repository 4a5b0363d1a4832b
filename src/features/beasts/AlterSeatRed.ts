import { BeastBadge } from './BeastBadge.ts';
import { BeastManager } from './BeastManager.ts';

/** A seat is free, and so is a beast. */
export class AlterSeatRed extends BeastBadge {
  protected override waits(): boolean {
    const beasts = BeastManager.getInstance();
    return beasts.hasEmptySite() && beasts.hasIdleBeast();
  }
}
