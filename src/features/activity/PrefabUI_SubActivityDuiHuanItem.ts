/*
 * Draws an item of the exchange shop with its price and remaining limit, and handles its purchase.
 * A tap opens the quantity prompt, and the number chosen there goes through `claim` into the
 * shop's request. The cell does not change the stock itself; it shows new counts when its list is
 * rendered again.
 */
import { bindView } from '#engine';
import { askHowMany } from '#features/common/askHowMany';
import { claim } from '#features/common/claim';
import { goodsCardFrame } from '#features/common/goodsCardFrame';
import { ItemManager } from '#shell/data/ItemManager';
import { ItemJson } from '#shell/tables/ItemJson';
import { Language } from '#shell/text/Language';
import { Utility } from '#shell/util/Utility';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_WuhuiDuiHuanItem } from '#views';
import type { ActivityDuiHuanShopItemInfo } from './ActivityDuiHuanShopItemInfo.ts';
import type { SubActivityDuiHuanShopInfo } from './SubActivityDuiHuanShopInfo.ts';

/**
 * The shop travels with the goods because the cell needs it to send the request.
 */
interface Offer {
  goods: ActivityDuiHuanShopItemInfo;
  shop: SubActivityDuiHuanShopInfo;
}

/** A cell of an activity's exchange shop. */
export class PrefabUI_SubActivityDuiHuanItem extends ListItemRender<Offer> {
  private view!: auto_PrefabUI_WuhuiDuiHuanItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => this.onBuy());
  }

  protected override onRender({ goods }: Offer): void {
    const { view } = this;
    const { shopGoods, needItem, limitBuyNum, buyCount, isSoldOut } = goods;
    // An item without a table row passes an undefined quality to the frame lookup instead of
    // failing here.
    this.setSpriteFrame(this.node, goodsCardFrame(ItemJson.getData(shopGoods.id)?.quality));
    this.setText(view.lb_name, ItemManager.getInstance().getName(shopGoods.id));
    view.ItemIcon.get(ItemComponent)?.show(shopGoods);
    // `num1` is what is left, not what was bought: a limit of 5 with 2 bought gives 3/5.
    const left = { num1: limitBuyNum - buyCount, num2: limitBuyNum };
    this.setText(view.lb_limit, Language.getStrByStr('限购: {num1}/{num2}', left));
    view.lb_none.active = isSoldOut;
    view.nd_cost.active = !isSoldOut;
    this.setSpriteFrame(view.icon_costItem, ItemManager.getItemIcon(needItem.id, true));
    this.setText(view.lb_costNum, `X${needItem.num}`);
    // Set on each render in both directions, so a reused cell does not stay gray.
    Utility.setNodeGray(this.node, isSoldOut);
  }

  private onBuy(): void {
    if (!this.data) return;
    const { goods, shop } = this.data;
    const cb = (num: number): void => claim((done) => shop.reqSubActivityDuiHuanShopGoods(goods.confId, num, done));
    // The same remainder as on the label, so with a limit of 5 and 2 bought the prompt gets a
    // maximum of 3.
    const max = goods.limitBuyNum - goods.buyCount;
    askHowMany({ buyItem: goods.shopGoods, costItem: goods.needItem, max, cb });
  }
}
