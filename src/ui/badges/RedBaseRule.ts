import type { EventName } from '#shell/events/eventer';
import { eventer } from '#shell/events/eventer';
import { RedRule } from './RedRule.ts';

/**
 * A rule that tests one thing. Its feature says what, and which events can change it:
 *
 *     class RedTrainCanLvUp extends RedBaseRule {
 *       protected override readonly events = [GameEvent.EVENT_REFRESH_ITEM, GameEvent.EVENT_UPDATE_TRAIN_DATA];
 *       protected override updateState(): void {
 *         this.updateVisible(SystemManager.getInstance().isOpenSystem(ESystem_ID.Train) && TrainManager.getInstance().getRed());
 *       }
 *     }
 */
export abstract class RedBaseRule extends RedRule {
  protected readonly events: readonly EventName[] = [];

  /** Evaluates the condition and passes the result to `updateVisible`. */
  protected abstract updateState(...args: unknown[]): void;

  protected override init(): void {
    this.updateState();
    for (const name of this.events) eventer.on(name, this.updateState, this);
  }
}
