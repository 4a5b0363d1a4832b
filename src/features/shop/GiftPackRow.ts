/*
 * Draws one shop row from the buy state of its goods and turns a tap into a purchase. `onRender`
 * switches on exactly one of three backgrounds and hands the caption to `drawPrice`, which the
 * subclass supplies. The view type leaves out the price label and the free badge, so this base
 * does not touch them.
 */
import { bindView } from '#engine';
import { EBuyState } from '#shell/data/ShopConst';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { Utility } from '#shell/util/Utility';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_ShopDailyGiftItem } from '#views';
import { buyGoods } from './buyGoods.ts';
import type { ShopInfo } from './ShopInfo.ts';

/** Base of the list rows that sell a gift pack: free, for money, or sold out. A tap anywhere on the row buys one. */
export abstract class GiftPackRow extends ListItemRender<ShopInfo> {
  private view!: Omit<auto_PrefabUI_ShopDailyGiftItem, 'lb_price' | 'red_free'>;

  /** `text` is the caption of the price button. */
  protected abstract drawPrice(info: ShopInfo, text: string): void;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, this.tap);
  }

  protected override onRender(info: ShopInfo): void {
    const { view } = this;
    const { name, limit, buy_items } = info.c;
    const state = info.buyState();
    const isSoldOut = state === EBuyState.soldOut;
    // Goods paid for by watching an ad look like free ones and get the same caption.
    const isFree = state === EBuyState.free || state === EBuyState.ad;
    view.img_backFree.active = isFree;
    view.img_backSold.active = isSoldOut;
    view.img_backNormal.active = !isFree && !isSoldOut;
    view.lb_limit.active = limit > 0;
    this.setText(view.lb_name, Language.getStrByStr(name));
    // With a limit of 5 and 3 purchases left this reads 3/5. Without a limit the text is still
    // set, but the label is hidden.
    this.setText(view.lb_limit, Language.getStrByStr('限购：{num}', { num: `${info.getCanBuyTimes()}/${limit}` }));
    this.drawPrice(info, isFree || isSoldOut ? Language.getStrByStr(isFree ? '免费' : '已售罄') : info.priceStr);
    drawRewards(view.nd_items.children, buy_items);
    Utility.setNodeGray(view.nd_items, isSoldOut);
  }

  private tap(): void {
    // Remembered for the callback, which redraws only if the row still shows these goods when the
    // purchase is done.
    const info = this.data;
    if (!info) return;
    if (info.buyState() === EBuyState.soldOut) toast('已售罄');
    else buyGoods(info, 1, () => this.data === info && this.onRender(info));
  }
}
