/*
 * Shows a badge when the equipment system is open, every slot has a worn piece and at least one of
 * them can be improved. A single empty slot hides it, even if better pieces exist for the others.
 * Like RedEquipEmptyPos, it listens to the refresh of the equipment list.
 */
import { EQUIPMENT_TYPES } from '#shell/data/EquipmentConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';
import { EquipmentManager } from './EquipmentManager.ts';

/** Badge: all slots are filled and a better piece is available. */
export class RedEquipUpHeighterScore extends RedBaseRule {
  protected override readonly events = [GameEvent.EVENT_REFRESH_EQUIPMENTLIST];

  protected override updateState(): void {
    const equipment = EquipmentManager.getInstance();
    this.updateVisible(
      SystemManager.getInstance().isOpenSystem(ESystem_ID.Equipment) &&
        EQUIPMENT_TYPES.every((slot) => equipment.getRoleEquipInfoByEquipType(slot)) &&
        EQUIPMENT_TYPES.some((slot) => equipment.canImprove(slot)),
    );
  }
}
