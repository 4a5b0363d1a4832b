/*
 * Lists the chapter gifts with a mark on new ones. isNew is worked out for all gifts before
 * readAllChapterGifts runs; the other way round no gift would show as new. Rows drawn later still
 * use the stored isNew.
 */
import { bindView, List } from '#engine';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ShopChapterGiftPanel } from '#views';
import { PrefabUI_ShopChapterGiftItem } from './PrefabUI_ShopChapterGiftItem.ts';
import { ShopManager } from './ShopManager.ts';

/** The chapter-gift page of the shop. The shop calls `refreshView`, which also marks the gifts as seen. */
export class PrefabUI_ShopChapterGiftPanel extends UIBase {
  refreshView(): void {
    const { sc_chapters } = bindView<auto_PrefabUI_ShopChapterGiftPanel>(this.node);
    const { giftPacks } = ShopManager.getInstance();
    const gifts = giftPacks.getShowChapterGifts().map((info) => ({ info, isNew: info.isUnlock() && !info.isRead }));
    const list = sc_chapters.get(List) as List;
    // The renderer is set before count, so rows drawn for the new count find the gifts of this
    // call.
    list.render = (row, i) => {
      const gift = gifts[i];
      if (gift) row.get(PrefabUI_ShopChapterGiftItem)?.onBaseRender(gift);
    };
    list.count = gifts.length;
    giftPacks.readAllChapterGifts();
  }
}
