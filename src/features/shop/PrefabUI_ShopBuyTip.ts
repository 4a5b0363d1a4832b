import { EItemID } from '#shell/data/ItemConst';
import { QuantityDialog } from '#ui/tips/QuantityDialog';
import type { ShopInfo } from './ShopInfo.ts';

/** The quantity dialog for goods of the daily shop, which are paid with diamonds. */
export class PrefabUI_ShopBuyTip extends QuantityDialog {
  override onUIOpen({ info, max, cb }: { info: ShopInfo; max: number; cb(count: number): void }): void {
    const { item_id: id = 0, item_num: num = 0, price } = info.c;
    this.showOffer(info.namestr, { buyItem: { id, num }, costItem: { id: EItemID.DIAMOND, num: price }, max, cb });
  }
}
