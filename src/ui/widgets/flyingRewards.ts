import type { Node } from '#engine';
import { EItemType } from '#shell/data/ItemConst';
import { ItemUtil } from '#shell/data/ItemUtil';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { UIManager } from '../panels/UIManager.ts';
import { UICommon_MyProp } from './UICommon_MyProp.ts';

/** Most pieces that fly for one reward. */
const PIECES = 20;
const STAYS: (number | undefined)[] = [EItemType.heroPart, EItemType.beastPart, EItemType.title];

/** Equipment, shards and titles go nowhere that a counter shows. */
export function flies({ id, id2, num = 0, addition }: RewardEntry): boolean {
  return !addition && num > 0 && !STAYS.includes(ItemUtil.getItemTypeByItemId(id2 ?? id));
}

/** From where it was shown to its counter, or into the bag. The counter runs when the pieces arrive. */
export function letFly({ id, id2, num = 0 }: RewardEntry, from: Node): void {
  const layer = UIManager.getInstance()?.rewardPartLayer;
  if (layer) layer.showItem(id2 ?? id, Math.min(num, PIECES), from.toWorld());
  else UICommon_MyProp.arrive(id);
}
