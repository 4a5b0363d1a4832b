import { bindView } from '#engine';
import type { auto_PrefabUI_ShopDailyGiftItem } from '#views';
import { GiftPackRow } from './GiftPackRow.ts';
import type { ShopInfo } from './ShopInfo.ts';

/** A daily or weekly gift pack. It has a badge while a free purchase is left. */
export class PrefabUI_ShopDailyGiftItem extends GiftPackRow {
  protected override drawPrice(info: ShopInfo, text: string): void {
    const { lb_price, red_free } = bindView<auto_PrefabUI_ShopDailyGiftItem>(this.node);
    this.setText(lb_price, text);
    red_free.active = info.isRed;
  }
}
