/*
 * Draws one equipment row: the icon goes to the EquipmentComponent, and the red mark depends on
 * flags of the piece. The view is bound before any render uses it.
 */
import { Button, bindView } from '#engine';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { EquipmentComponent } from '#ui/widgets/EquipmentComponent';
import type { auto_PrefabUI_EquipmentItem } from '#views';
import type { EquipmentInfo } from './EquipmentInfo.ts';

/** A piece in the list of a slot. */
export class PrefabUI_EquipmentItem extends ListItemRender<EquipmentInfo> {
  private view!: auto_PrefabUI_EquipmentItem;

  get piece(): EquipmentInfo | null {
    return this.data;
  }

  /**
   * Clicks the icon's own button, so a tap made from code, as in the tutorial of
   * PrefabUI_EquipmentPanel, runs the same handlers.
   */
  ontapSelf(): void {
    this.view.EquipmentIcon.get(Button)?.click();
  }

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onRender(piece: EquipmentInfo): void {
    const { EquipmentIcon, nd_red } = this.view;
    EquipmentIcon.get(EquipmentComponent)?.show({ equipmentId: piece.configId, equipmentInfo: piece });
    // One false flag is enough to hide the mark.
    nd_red.active = piece.isCheckEquip && piece.isRoleCanEquip && piece.isHigherZhanLi;
  }
}
