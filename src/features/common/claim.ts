import { ItemManager } from '#shell/data/ItemManager';

/** Asks for something that is free to take, and shows what came. */
export function claim(request: (done: () => void) => void): void {
  const items = ItemManager.getInstance();
  items.recordsCurNum();
  request(() => items.doShowGetRewardByRecords());
}
