/*
 * Draws one cell of the equipment bag, which can hold a piece, be empty or still be for sale. The
 * cell's data decides both its look and its tap: a locked cell opens the purchase panel, and any
 * other cell leaves the tap on its root node without effect.
 */
import { bindView } from '#engine';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import { EquipmentComponent } from '#ui/widgets/EquipmentComponent';
import type { auto_PrefabUI_BagEquipmentItem } from '#views';
import type { EquipmentInfo } from './EquipmentInfo.ts';

interface Cell {
  /** Absent for an empty cell. */
  piece?: EquipmentInfo;
  /** True for a cell that has not been bought. */
  isLocked: boolean;
}

/** A cell of the equipment bag. */
export class PrefabUI_BagEquipmentItem extends ListItemRender<Cell> {
  private view!: auto_PrefabUI_BagEquipmentItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => {
      // The data is read at the tap and not when the handler is registered, so the handler follows
      // whatever the cell currently shows.
      if (this.data?.isLocked) ui.open('PrefabUI_BagAddPosPanel');
    });
  }

  protected override onRender({ piece, isLocked }: Cell): void {
    const { img_addPos, EquipmentIcon, img_empty } = this.view;
    img_addPos.active = isLocked;
    img_empty.active = !piece;
    EquipmentIcon.active = piece !== undefined;
    // The cell's own button works for locked cells only.
    this.setButtonInteractable(this.node, isLocked);
    if (piece) EquipmentIcon.get(EquipmentComponent)?.show({ equipmentId: piece.configId, equipmentInfo: piece });
  }
}
