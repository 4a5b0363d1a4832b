/*
 * Draws a chapter gift and sells it for diamonds. A row is locked, on sale or sold out, and both
 * onRender and tap ask the info for that state, so a tap acts on the state of the moment rather
 * than on what was drawn. tap goes through lock, stock, confirmation and balance in that order
 * before it calls buyGoods.
 */
import { bindView } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { EBuyState } from '#shell/data/ShopConst';
import { Language } from '#shell/text/Language';
import { Utility } from '#shell/util/Utility';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { confirmUseItem } from '#ui/tips/confirm';
import { TipManager } from '#ui/tips/TipManager';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_ShopChapterGiftItem } from '#views';
import { buyGoods } from './buyGoods.ts';
import type { ShopInfo } from './ShopInfo.ts';

export interface ChapterGift {
  info: ShopInfo;
  /** The gift is for sale, and the player sees it for the first time. */
  isNew: boolean;
}

/** A gift pack that can be bought once after its chapter is cleared. */
export class PrefabUI_ShopChapterGiftItem extends ListItemRender<ChapterGift> {
  private view!: auto_PrefabUI_ShopChapterGiftItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, this.tap);
  }

  protected override onRender({ info, isNew }: ChapterGift): void {
    const { view } = this;
    const { discount = 0, price, buy_items, limit } = info.c;
    const isOpen = info.isUnlock();
    const isSoldOut = info.buyState() === EBuyState.soldOut;
    view.nd_able.active = isOpen;
    view.nd_lock.active = !isOpen;
    view.nd_price.active = !isSoldOut;
    view.nd_sold.active = isSoldOut;
    view.img_new.active = isOpen && isNew;
    this.setText(view.lb_name, info.namestr);
    // The discount is cut down to whole tenths: 68 gives 6.
    this.setText(view.lb_zheNum, Language.getStrByStr('{num}折', { num: Math.floor(discount / 10) }));
    this.setText(view.lb_price, `x${price}`);
    const times = { num1: info.getCanBuyTimes(), num2: limit };
    this.setText(view.lb_times, Language.getStrByStr('永久限购 :{num1}/{num2}', times));
    // lockText reads this.data and not the argument, so data has to be set before onRender runs.
    this.setText(view.lb_lockDesc, this.lockText);
    drawRewards(view.nd_items.children, buy_items);
    Utility.setNodeGray(view.nd_items, isOpen && isSoldOut);
  }

  /**
   * The chapter is the second number of the first unlock entry, and stays blank if there is none.
   */
  private get lockText(): string {
    return Language.getStrByStr('通关章节{num}可购买', { num: this.data?.info.c.unlockArr?.[0]?.[1] ?? '' });
  }

  private async tap(): Promise<void> {
    const gift = this.data;
    if (!gift) return;
    const { info } = gift;
    const [itemId, itemNum] = [EItemID.DIAMOND, info.c.price];
    if (!info.isUnlock()) {
      TipManager.getInstance().openTip_Text(this.lockText);
      return;
    }
    if (info.buyState() === EBuyState.soldOut) return;
    const text = Language.getStrByStr('是否花费{item}购买礼包？');
    if ((await confirmUseItem({ text, itemId, itemNum })) !== 'yes') return;
    // The balance is checked after the dialog, since it can change while the player decides.
    if (!ItemManager.getInstance().hasEnough(itemId, itemNum, true)) return;
    // The row may show another gift by now, so it is redrawn only if it still holds the same
    // object.
    buyGoods(info, 1, () => this.data === gift && this.onRender({ info, isNew: false }));
  }
}
