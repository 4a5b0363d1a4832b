/*
 * Fills a list node with the goods of one gift activity, giving each row the activity's entity id
 * along with its goods.
 */
import { List, type Node } from '#engine';
import type { ShopInfo } from '#features/shop/ShopInfo';
import { EBuyState } from '#shell/data/ShopConst';
import { refreshList, type TopOrBottomType } from '#ui/lists/refreshList';
import type { PrefabUI_SubActivityLiBaoItem } from './PrefabUI_SubActivityLiBaoItem.ts';
import type { SubActivityLimitLiBaoInfo } from './SubActivityLimitLiBaoInfo.ts';

const isSoldOut = (info: ShopInfo): number => Number(info.buyState() === EBuyState.soldOut);

/** Lists the gift packs of an activity, sold-out ones last. */
export function showPacks(
  list: Node,
  part: SubActivityLimitLiBaoInfo,
  row: new () => PrefabUI_SubActivityLiBaoItem,
  topOrBottom: TopOrBottomType,
): void {
  // Sold out counts as 1 and available as 0, so the difference moves sold-out goods back; equal
  // ones go by ascending id. The sort reorders the very array that `goods` returns.
  const goods = part.goods.sort((a, b) => isSoldOut(a) - isSoldOut(b) || a.c.id - b.c.id);
  const rows = goods.map((goods) => ({ goods, actId: part.entityId }));
  refreshList(list.get(List) as List, rows, row, { topOrBottom });
}
