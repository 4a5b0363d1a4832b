import { ItemManager } from '#shell/data/ItemManager';

/** Runs a request that gives something, shows the gains in the reward pop-up, and then calls `then`. */
export function claim(request: (done: () => void) => void, then?: () => void): void {
  const items = ItemManager.getInstance();
  items.recordsCurNum();
  request(() => {
    items.doShowGetRewardByRecords();
    then?.();
  });
}
