/*
 * Shows an item's icon, name and description above a list of places to get it. The sources are
 * looked up once per opening, and each list entry hands its source to a PrefabTip_ItemJumpItem,
 * which handles the jump.
 */
import { bindView, List } from '#engine';
import { ItemJson } from '#shell/tables/ItemJson';
import { ItemJumpJson } from '#shell/tables/ItemJumpJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_ItemJump } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { ItemComponent } from '../widgets/ItemComponent.ts';
import { fitScroll } from './fitCard.ts';
import { PrefabTip_ItemJumpItem } from './PrefabTip_ItemJumpItem.ts';

/** Lists the sources of an item, each with a button that opens it. */
export class PrefabTip_ItemJump extends UIBase {
  override onUIOpen({ itemId, isJumpClossAll = true }: { itemId: number; isJumpClossAll?: boolean }): void {
    const view = bindView<auto_PrefabTip_ItemJump>(this.node);
    const row = ItemJson.getData(itemId);
    view.ItemIcon.get(ItemComponent)?.show({ id: itemId });
    this.setText(view.lb_name, row ? Language.getStrByStr(row.name) : '');
    this.setText(view.lb_desc, row ? Language.getStrByStr(row.instruction) : '');
    const list = view.list.get(List);
    // An item without sources gives an empty list, so the panel still opens with count 0.
    const sources = ItemJumpJson.getItemJumpsByItemId(itemId) ?? [];
    if (!list) return;
    list.render = (entry, i) => {
      const source = sources[i];
      if (source) entry.get(PrefabTip_ItemJumpItem)?.refreshView(source, isJumpClossAll);
    };
    // The content height is 20 plus 132 for each source: 3 sources give 416, just under the lower
    // limit of 420, and 8 give 1076, over the upper limit of 1000.
    fitScroll(view.Panel, view.list, [420, 1000], 20 + 132 * sources.length);
    list.count = sources.length;
  }
}
