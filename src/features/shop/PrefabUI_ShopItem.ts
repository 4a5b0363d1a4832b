/*
 * Draws one shop list cell from a `ShopInfo`, in a daily look or a pack look chosen by its shop
 * type. `onRender` sets what both looks share, then hands the price and the remaining details to
 * the draw methods. A tap reads the purchase state again and either buys at once or opens the
 * amount dialog, whose callback leads to the same purchase. When that finishes, the cell is
 * redrawn from the same `ShopInfo` object.
 */
import { bindView } from '#engine';
import { goodsCardFrame } from '#features/common/goodsCardFrame';
import { ItemManager } from '#shell/data/ItemManager';
import { EBuyState, EShopType } from '#shell/data/ShopConst';
import { ItemJson } from '#shell/tables/ItemJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { Utility } from '#shell/util/Utility';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_ShopItem } from '#views';
import { buyGoods } from './buyGoods.ts';
import type { ShopInfo } from './ShopInfo.ts';

/** Quality of the card behind a diamond pack. */
const PACK = 3;

/** A cell of the shop: goods of the daily shop, or a diamond pack. */
export class PrefabUI_ShopItem extends ListItemRender<ShopInfo> {
  private view!: auto_PrefabUI_ShopItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, this.tap);
  }

  /**
   * Switches nodes on as well as off, because the list can give this cell goods of the other kind
   * later.
   */
  protected override onRender(info: ShopInfo): void {
    const { view } = this;
    const isPack = info.type !== EShopType.cost_diamond;
    // `buyState` is not consulted for packs, so a pack is never greyed out or locked here.
    const isSoldOut = !isPack && info.buyState() === EBuyState.soldOut;
    view.ItemIcon.active = !isPack;
    view.icon.active = isPack;
    view.lb_limit.active = !isPack;
    view.lb_nameNum.active = isPack;
    this.setText(view.lb_name, info.namestr);
    this.drawPrice(info, isPack);
    if (isPack) this.drawPack(info);
    else this.drawDaily(info);
    view.nd_ze.active = !isPack && Boolean(info.c.discount);
    view.nd_Extra.active = isPack && info.giftNum > 0;
    view.red_point.active = info.isRed;
    Utility.setNodeGray(this.node, isSoldOut);
    this.setButtonInteractable(this.node, !isSoldOut);
  }

  private drawPrice(info: ShopInfo, isPack: boolean): void {
    const { nd_cost1, nd_free, nd_adFree, nd_none, nd_cost2 } = this.view;
    const faces = {
      [EBuyState.price]: nd_cost1,
      [EBuyState.free]: nd_free,
      [EBuyState.ad]: nd_adFree,
      [EBuyState.soldOut]: nd_none,
    };
    // A pack shows `nd_cost2` whatever its purchase state; daily goods show the one face that
    // matches theirs.
    const shown = isPack ? nd_cost2 : faces[info.buyState()];
    for (const face of [...Object.values(faces), nd_cost2]) face.active = face === shown;
    this.setText(this.view.lb_cost1, `X${info.c.price}`);
    this.setText(this.view.lb_price, info.priceStr);
  }

  private drawDaily({ c, buyTimes }: ShopInfo): void {
    const { view } = this;
    const { item_id: id = 0, item_num, discount = 0, limit } = c;
    this.setSpriteFrame(this.node, goodsCardFrame(ItemJson.getData(id)?.quality));
    view.ItemIcon.get(ItemComponent)?.show({ id, num: item_num });
    // Purchases left come first: with a limit of 5 and 2 bought, the label reads 3/5.
    this.setText(view.lb_limit, Language.getStrByStr('每日限购:{num}', { num: `${limit - buyTimes}/${limit}` }));
    // The sign counts tenths of the full price, so a discount of 80 is written as 8折.
    this.setText(view.lb_ze, Language.getStrByStr('{num}折', { num: discount / 10 }));
  }

  private drawPack({ c, giftNum, isFirstDouble }: ShopInfo): void {
    const { view } = this;
    this.setSpriteFrame(this.node, goodsCardFrame(PACK));
    this.setSpriteFrame(view.icon, `shopIcon_${c.id}`);
    this.setText(view.lb_nameNum, `${ItemManager.getInstance().getName(c.item_id ?? 0)}X${c.item_num}`);
    // The label changes after the first purchase, because `isFirstDouble` requires `buyTimes` to
    // be 0.
    this.setText(view.lb_extra, Language.getStrByStr(isFirstDouble ? '首充双倍' : '立即赠送'));
    this.setText(view.lb_extraNum, `+${giftNum}`);
  }

  private tap(): void {
    const info = this.data;
    if (!info) return;
    // The list may have given this cell other goods by the time the purchase finishes. The
    // identity check then skips the redraw, which would otherwise paint the old goods over the new
    // ones.
    const buy = (num: number): void => buyGoods(info, num, () => this.data === info && this.onRender(info));
    // Packs count as free here only to skip the amount dialog: a tap goes straight to buying one.
    const state = info.type === EShopType.cost_diamond ? info.buyState() : EBuyState.free;
    if (state === EBuyState.soldOut) toast('已售罄');
    else if (state !== EBuyState.price) buy(1);
    else ui.open({ panel: 'PrefabUI_ShopBuyTip', data: { info, max: info.getCanBuyTimes(), cb: buy } });
  }
}
