/*
 * Shows a box's icon, name and contents from its id alone, together with a label that tells
 * whether the player chooses the reward or gets a random one.
 */
import { bindView, EditBox } from '#engine';
import { EBoxType } from '#shell/tables/BoxJson';
import { giveItems, showsDeveloperTools } from '#ui/tips/developerTools';
import type { auto_PrefabUI_BoxPreView } from '#views';
import { BoxPanel } from './BoxPanel.ts';

/** Previews the contents of a box that the player does not own. */
export class PrefabUI_BoxPreView extends BoxPanel {
  override onUIOpen({ id }: { id: number }): void {
    const view = bindView<auto_PrefabUI_BoxPreView>(this.node);
    this.showBox(view.ItemIcon, view.lb_name, { id });
    this.listContents(view.sc);
    // Read after showBox, which is given the id; if no box is found, the label for random boxes is
    // shown.
    const isChoice = this.box?.type === EBoxType.choice;
    view.lb_choose.active = isChoice;
    view.lb_random.active = !isChoice;
    view.nd_tools.active = showsDeveloperTools();
    this.onTapEvent(view.btn_add, () => giveItems(id, view.ed_txt.get(EditBox)));
  }
}
