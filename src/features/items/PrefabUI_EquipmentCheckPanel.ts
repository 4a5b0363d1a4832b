/*
 * Shows an unidentified piece by its type and quality and sends the request that identifies it.
 * The opening request is kept in a field, because the button, the item tool and the tutorial check
 * need it later. After a successful identification this card closes and the detail card opens for
 * the same piece, with the flags of the calling screen passed on. During the tutorial the player
 * is led to the identify button.
 */
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { bindView, EditBox } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { giveItems, showsDeveloperTools } from '#ui/tips/developerTools';
import { fitColumn } from '#ui/tips/fitCard';
import type { auto_PrefabUI_EquipmentCheckPanel } from '#views';
import { EquipmentManager } from './EquipmentManager.ts';

interface CheckRequest {
  /**
   * The id of the piece's table row, while equipmentEntityId names the single piece the player
   * owns.
   */
  equipmentId: number;
  /** Absent for a preview. */
  equipmentEntityId?: number | null;
  isEquipmentSystem?: boolean;
  isBagSystem?: boolean;
}

/** The card of an unidentified piece, with the button that identifies it. */
export class PrefabUI_EquipmentCheckPanel extends UIBase {
  private view!: auto_PrefabUI_EquipmentCheckPanel;
  private request!: CheckRequest;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(request: CheckRequest): void {
    const { view } = this;
    const { equipmentId, equipmentEntityId } = request;
    this.request = request;
    // Without a table row the card falls back to quality 0 and an empty type.
    const { quality = 0, type = '' } = EquipmentJson.getData(equipmentId) ?? {};
    this.setSpriteFrame(view.icon_quality, `itemQuality_${quality}`);
    this.setSpriteFrame(view.icon_equipment, `${type}_${quality}`);
    // A preview has no entity id, so there is nothing to identify and the button stays hidden. An
    // id of 0 counts as absent too.
    view.btn_jianding.active = Boolean(equipmentEntityId);
    view.nd_tools.active = showsDeveloperTools();
    this.onTapEvent(view.btn_jianding, this.onBtnJianding);
    this.onTapEvent(view.btn_add, this.onAddItem);
    fitColumn(view.Panel, view.nd_content);
  }

  protected override onUIOpend(): void {
    this.onCheckGuide();
  }

  private onBtnJianding(): void {
    const { equipmentEntityId, isEquipmentSystem, isBagSystem } = this.request;
    const equipment = EquipmentManager.getInstance();
    // The fallback to 0 is for the type check: the button is hidden when there is no id.
    const id = equipmentEntityId ?? 0;
    unlessPending(this, () =>
      equipment.reqEquipmentCheck(id, () => {
        this.closeSelf();
        eventer.emit(GameEvent.EVENT_REFRESH_EQUIPMENTLIST);
        // The piece is looked up again after the request has succeeded, so that the next card gets
        // the manager's current entry. If it is gone, the card just closes.
        const equipmentInfo = equipment.getEquipmentInfoByEquipmentEntityId(id);
        if (!equipmentInfo) return;
        const data = { equipmentInfo, isEquipmentSystem, isBagSystem, isPlayAnim: true };
        ui.open({ panel: 'PrefabUI_EquipmentDetailPanel', data });
      }),
    );
  }

  private onAddItem(): void {
    const items = ItemManager.getInstance();
    // The counts are recorded before the items are given, so that the reward display in the
    // callback has an earlier state to work from.
    items.recordsCurNum();
    giveItems(this.request.equipmentId, this.view.ed_txt.get(EditBox), () => items.doShowGetRewardByRecords());
  }

  private onCheckGuide(): void {
    const { btn_jianding } = this.view;
    // Needs the button state set in onUIOpen. Step 0 is the stage at which the tutorial still has
    // a piece to identify and equip.
    if (!btn_jianding.active || GuideManager.getInstance().equipmentGuideStep !== 0) return;
    const piece = EquipmentManager.getInstance().getGuideEquipmentInfo();
    // Another piece can be open during the tutorial, and only the guide's own piece gets the
    // forced tap.
    if (piece?.id !== this.request.equipmentEntityId) return;
    mustTap({ target: btn_jianding, compFunc: () => this.onBtnJianding() });
  }
}
