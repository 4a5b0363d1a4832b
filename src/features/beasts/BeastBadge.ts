import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';

/** Something waits at the altar. Nothing does until the altar is open. */
export abstract class BeastBadge extends RedBaseRule {
  protected override readonly events = [
    GameEvent.EVENT_REFRESH_ALTAR,
    GameEvent.EVENT_REFRESH_ITEM,
    GameEvent.EVENT_REFRESH_BEASTRED,
  ];

  protected abstract waits(): boolean;

  protected override updateState(): void {
    this.updateVisible(SystemManager.getInstance().isOpenSystem(ESystem_ID.MythicalBeast) && this.waits());
  }
}
