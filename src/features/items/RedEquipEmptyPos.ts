/*
 * Shows a badge while the equipment system is open and the manager can fill at least one slot. The
 * state is computed afresh from the manager at each update, and the refresh event of the equipment
 * list is its trigger.
 */
import { EQUIPMENT_TYPES } from '#shell/data/EquipmentConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';
import { EquipmentManager } from './EquipmentManager.ts';

/** Badge: an empty slot can be filled. */
export class RedEquipEmptyPos extends RedBaseRule {
  protected override readonly events = [GameEvent.EVENT_REFRESH_EQUIPMENTLIST];

  protected override updateState(): void {
    const isOpen = SystemManager.getInstance().isOpenSystem(ESystem_ID.Equipment);
    this.updateVisible(isOpen && EQUIPMENT_TYPES.some((slot) => EquipmentManager.getInstance().canFill(slot)));
  }
}
