/*
 * Lights the badge while the training camp is open and `getRed` finds a talent to buy, checking
 * again when items or learned talents change, since the answer depends on both.
 */
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';
import { TrainManager } from './TrainManager.ts';

/** Badge: a talent can be learned. */
export class RedTrainCanLvUp extends RedBaseRule {
  protected override readonly events = [GameEvent.EVENT_REFRESH_ITEM, GameEvent.EVENT_UPDATE_TRAIN_DATA];

  protected override updateState(): void {
    const isOpen = SystemManager.getInstance().isOpenSystem(ESystem_ID.Train);
    this.updateVisible(isOpen && TrainManager.getInstance().getRed());
  }
}
