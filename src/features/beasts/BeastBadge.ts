import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';

/** Base class of the beast badges, which stay off until the altar is unlocked. */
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
