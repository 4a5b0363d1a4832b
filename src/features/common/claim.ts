import { ItemManager } from '#shell/data/ItemManager';
import { unlessPending } from '#shell/net/unlessPending';

/**
 * Runs a request that gives something, shows the gains in the reward pop-up, and then calls `then`. Does nothing while an
 * earlier claim is unanswered, because all claims share the item manager's one snapshot of the counts.
 */
export function claim(request: (done: () => void) => void, then?: () => void): void {
  const items = ItemManager.getInstance();
  unlessPending(items, () => {
    items.recordsCurNum();
    request(() => {
      items.doShowGetRewardByRecords();
      then?.();
    });
  });
}
