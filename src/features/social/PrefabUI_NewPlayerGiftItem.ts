/*
 * Draws the price area of a starter gift as either a sold-out mark or the price text, on top of
 * what `GiftPackRow` does for the row.
 */
import { bindView } from '#engine';
import { GiftPackRow } from '#features/shop/GiftPackRow';
import type { ShopInfo } from '#features/shop/ShopInfo';
import { EBuyState } from '#shell/data/ShopConst';
import type { auto_PrefabUI_NewPlayerGiftItem } from '#views';

/** A starter gift. */
export class PrefabUI_NewPlayerGiftItem extends GiftPackRow {
  protected override drawPrice(info: ShopInfo, text: string): void {
    const { lb_freeAndNormal, lb_sold } = bindView<auto_PrefabUI_NewPlayerGiftItem>(this.node);
    lb_sold.active = info.buyState() === EBuyState.soldOut;
    // The opposite of the line above, so exactly one of the two shows.
    lb_freeAndNormal.active = !lb_sold.active;
    this.setText(lb_freeAndNormal, text);
  }
}
