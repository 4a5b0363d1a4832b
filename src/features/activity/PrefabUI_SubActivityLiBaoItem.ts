/*
 * Draws a gift pack according to its buying state and starts the matching purchase on a tap. Free,
 * advertisement and money packs are bought one at a time, while diamond packs first ask for a
 * quantity. The limit text and the sold-out look are members that a subclass can replace, as the
 * wheel's packs do.
 */
import { bindView } from '#engine';
import { askHowMany } from '#features/common/askHowMany';
import { buyGoods } from '#features/shop/buyGoods';
import type { ShopInfo } from '#features/shop/ShopInfo';
import { EItemID } from '#shell/data/ItemConst';
import { EBuyState, EShopUseCurrencyType } from '#shell/data/ShopConst';
import { Language } from '#shell/text/Language';
import { Utility } from '#shell/util/Utility';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_WuhuiLiBaoItem } from '#views';

interface Offer {
  goods: ShopInfo;
  /** Entity id of the sub-activity that sells the pack. */
  actId: number;
}

/** A gift pack of an activity: free, or paid with an advertisement, diamonds or money. */
export class PrefabUI_SubActivityLiBaoItem extends ListItemRender<Offer> {
  /** Text of the purchase limit. */
  protected readonly limit: string = '每日限购: {cur}/{total}';
  private view!: auto_PrefabUI_WuhuiLiBaoItem;

  /**
   * Called on each render with the current state, so an override has to undo the sold-out look
   * when `on` is false.
   */
  protected drawSoldOut(on: boolean): void {
    Utility.setNodeGray(this.node, on);
  }

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => this.onBuy());
  }

  protected override onRender({ goods }: Offer): void {
    const { view } = this;
    const { name, limit, price, currency, discount = 0, buy_items } = goods.c;
    const state = goods.buyState();
    const isSoldOut = state === EBuyState.soldOut;
    // An advertisement pack counts as free here and shares the background and the word for free,
    // but only a truly free one gets the red point below.
    const isFree = state === EBuyState.free || state === EBuyState.ad;
    const isForMoney = currency === EShopUseCurrencyType.legal;
    this.setText(view.lb_name, Language.getStrByStr(name));
    drawRewards(view.nd_items.children, buy_items);
    view.img_freeBg.active = isFree;
    view.img_darkBg.active = isSoldOut;
    view.img_lightBg.active = state === EBuyState.price;
    view.btn_videoAd.active = state === EBuyState.ad;
    view.icon_costItem.active = state === EBuyState.price && !isForMoney;
    // One text for each buying state, picked by `state`. A money pack shows its formatted price,
    // and a diamond pack with a price of 30 shows x30.
    const texts = {
      [EBuyState.free]: Language.getStrByStr('免费'),
      [EBuyState.ad]: Language.getStrByStr('免费'),
      [EBuyState.soldOut]: Language.getStrByStr('已售罄'),
      [EBuyState.price]: isForMoney ? goods.priceStr : `x${price}`,
    };
    this.setText(view.lb_price, texts[state]);
    // A limit of 0 hides the line, and so does a sold-out pack, whose price label already says so.
    view.lb_limit.active = limit > 0 && !isSoldOut;
    // `cur` is the number of purchases still possible, so it counts down towards 0.
    const left = { cur: goods.getCanBuyTimes(), total: limit };
    this.setText(view.lb_limit, Language.getStrByStr(this.limit, left));
    view.nd_chaozhi.active = discount > 0 && !isSoldOut;
    this.setText(view.lb_czNum, `${discount}%`);
    view.red.active = state === EBuyState.free;
    this.drawSoldOut(isSoldOut);
  }

  private onBuy(): void {
    if (!this.data) return;
    const { goods, actId } = this.data;
    const { currency, price, buy_items = [] } = goods.c;
    const state = goods.buyState();
    // `actId` goes along with each purchase, so that it is booked for the sub-activity that sells
    // the pack.
    const cb = (num: number): void => buyGoods(goods, num, () => {}, actId);
    if (state === EBuyState.free || state === EBuyState.ad) cb(1);
    else if (state === EBuyState.price && currency === EShopUseCurrencyType.legal) cb(1);
    else {
      // The prompt shows only the first item of the pack, even if the pack holds more. A pack
      // without items falls back to id 0 and number 0.
      const [id, num] = buy_items[0] ?? [0, 0];
      const costItem = { id: EItemID.DIAMOND, num: price };
      askHowMany({ buyItem: { id, num }, costItem, max: goods.getCanBuyTimes(), cb });
    }
  }
}
