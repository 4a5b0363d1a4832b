import type { Node } from '#engine';
import { EItemType } from '#shell/data/ItemConst';
import { ItemUtil } from '#shell/data/ItemUtil';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { UIManager } from '../panels/UIManager.ts';

const MAX_PIECES = 20;
/** Item types that no counter shows. */
const UNCOUNTED: (number | undefined)[] = [EItemType.heroPart, EItemType.beastPart, EItemType.title];

/** Sends pieces of a reward from `from` to the item's counter or the bag. Equipment, shards and titles send none. */
export function flyReward({ id, id2 = id, num = 0, addition }: RewardEntry, from: Node): void {
  if (addition || UNCOUNTED.includes(ItemUtil.getItemTypeByItemId(id2))) return;
  UIManager.getInstance()?.rewardPartLayer?.showItem(id2, Math.min(num, MAX_PIECES), from.toWorld());
}
