/*
 * Fills a bubble with an item's icon, name and description and opens it beside the tapped node,
 * with optional tools for giving the item.
 */
import { bindView, EditBox, type Node } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemJson } from '#shell/tables/ItemJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_Item } from '#views';
import { ItemComponent } from '../widgets/ItemComponent.ts';
import { BubblePanel } from './BubblePanel.ts';
import { giveItems, showsDeveloperTools } from './developerTools.ts';

/** A bubble with an item's name and description. */
export class Tip_Item extends BubblePanel {
  override onUIOpen({ id, target }: { id: number; target: Node }): void {
    const view = bindView<auto_PrefabTip_Item>(this.node);
    const row = ItemJson.getData(id);
    const isPoints = id === EItemID.DailyTaskPoint || id === EItemID.WeekTaskPoint;
    // Both conditions must hold: daily and weekly task points never show the tools, even where
    // other items do.
    view.nd_tools.active = showsDeveloperTools() && !isPoints;
    view.ItemIcon.get(ItemComponent)?.show({ id });
    // An id without a table row clears the texts, so nothing from an earlier item remains.
    this.setText(view.lb_name, row ? Language.getStrByStr(row.name) : '');
    this.setText(view.lb_desc, row ? Language.getStrByStr(row.instruction) : '');
    this.onTapEvent(view.btn_add, () => giveItems(id, view.ed_txt.get(EditBox)));
    this.openBeside(target);
  }
}
