import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import type { EventName } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';

/** Base of the fashion badge rules. They stay off while the feature is locked. */
export abstract class FashionBadge extends RedBaseRule {
  protected override readonly events: readonly EventName[] = [
    GameEvent.EVENT_REFRESH_ITEM,
    GameEvent.EVENT_UPDATE_FASHION_DATA,
  ];

  protected abstract isDue(): boolean;

  protected override updateState(): void {
    this.updateVisible(SystemManager.getInstance().isOpenSystem(ESystem_ID.Fashion) && this.isDue());
  }
}
