/*
 * Lights when the altar has a next step and the player holds its full cost; at the highest level
 * there is no step.
 */
import { ItemManager } from '#shell/data/ItemManager';
import { BeastBadge } from './BeastBadge.ts';
import { BeastManager } from './BeastManager.ts';

/** Badge: the altar's next upgrade is affordable. */
export class AlterLvUpRed extends BeastBadge {
  protected override waits(): boolean {
    const step = BeastManager.getInstance().getAlterStep();
    return step !== null && ItemManager.getInstance().hasEnough(step.item, step.cost);
  }
}
