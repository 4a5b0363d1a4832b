/*
 * Draws one held treasure map with its quality, icon, level and amount. The selection mark is set
 * separately, because it depends on the list and not on the map.
 */
import { bindView } from '#engine';
import type { ItemData } from '#shell/data/ItemData';
import { ItemManager } from '#shell/data/ItemManager';
import { Language } from '#shell/text/Language';
import { getNumStr } from '#shell/text/numbers';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_ExploreUseItem } from '#views';

/** A treasure map that the player holds. */
export class PrefabUI_ExploreUseItem extends ListItemRender<ItemData> {
  private view!: auto_PrefabUI_ExploreUseItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onRender({ c, num }: ItemData): void {
    const { view } = this;
    this.setSpriteFrame(view.icon_quality, `itemQuality_${c.quality}`);
    // A map without this field passes an empty string to the icon lookup, and one without a level
    // shows level 0.
    this.setSpriteFrame(view.icon_item, ItemManager.getItemIconForExplore(c.special2 ?? ''));
    this.setText(view.lb_level, Language.getStrByStr('Lv.{lv}', { lv: c.special ?? 0 }));
    this.setText(view.lb_num, `x${getNumStr(num)}`);
  }

  /**
   * Called by the list's owner on each render, for selected and unselected rows alike, so a reused
   * row does not keep an old mark.
   */
  setSelected(on: boolean): void {
    this.view.img_select.active = on;
  }
}
