/*
 * Draws one cell of the fashion list and reports taps on it. The cell does not change the
 * selection itself: it emits its index, PrefabUI_FashionPanel stores it, and the row shows its
 * mark when it is rendered again with isSelected.
 */
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_FashionItem } from '#views';
import { drawStars } from './drawFashion.ts';
import type { FashionInfo } from './FashionInfo.ts';

interface FashionEntry {
  fashion: FashionInfo;
  index: number;
  isSelected: boolean;
}

/** A cell of the fashion list. A tap selects it. */
export class PrefabUI_FashionItem extends ListItemRender<FashionEntry> {
  private view!: auto_PrefabUI_FashionItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    // The data is read at the time of the tap, so a reused cell reports the row it shows now, and
    // a cell without data emits nothing.
    this.onTapEvent(this.node, () => this.data && eventer.emit(GameEvent.EVENT_SELECTED_FASHION, this.data.index));
  }

  protected override onRender({ fashion, isSelected }: FashionEntry): void {
    const { view } = this;
    this.setSpriteFrame(view.icon_qualityBg, `fashion_qualityBg_${fashion.c.quality}`);
    this.setSpriteFrame(view.icon_fashion, `fashion_icon_${fashion.configId}`);
    drawStars(view.starList, fashion.fashionStarLevel);
    view.nd_lock.active = !fashion.isUnlock;
    view.nd_wearing.active = fashion.isRoleWear;
    view.img_selected.active = isSelected;
    view.nd_red.active = fashion.isShowRed;
  }
}
