/*
 * Switches the badge of one sub-activity on or off by asking that sub-activity for its state. The
 * constructor picks the events that can change the answer, and updateState computes it afresh from
 * the manager.
 */
import type { EventName } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';
import { type EActivityType, ESubActivityType } from './ActivityConst.ts';
import { ActivityManager } from './ActivityManager.ts';

/**
 * A kind without an entry here still follows the main data event. The ball's draw and the wheel
 * listen for item changes because their isRed depends on how many tickets the player holds.
 */
const EVENTS: Partial<Record<ESubActivityType, readonly EventName[]>> = {
  [ESubActivityType.qian_dao]: [GameEvent.EVENT_ACTIVITY_SIGN_REFRESH],
  [ESubActivityType.dui_huan_shop]: [GameEvent.EVENT_REFRESH_ITEM, GameEvent.EVENT_ACTIVITY_DUI_HUAN_SHOP_DONE_EX],
  [ESubActivityType.task]: [GameEvent.EVENT_ACTIVITY_TASK_REFRESH],
  [ESubActivityType.progress_reward]: [
    GameEvent.EVENT_ACTIVITY_PROGRESS_CHANGE,
    GameEvent.EVENT_ACTIVITY_GOT_PROGRESS_REWARD,
  ],
  [ESubActivityType.li_bao_shop]: [GameEvent.EVENT_ACTIVITY_LIMIT_LI_BAO_BOUGHT],
  [ESubActivityType.zhan_ling]: [GameEvent.EVENT_ACTIVITY_ZHANLING_REFRESH, GameEvent.EVENT_ACTIVITY_ITEM_REFRESH],
  [ESubActivityType.wu_hui_draw]: [GameEvent.EVENT_REFRESH_ITEM],
  [ESubActivityType.zhuan_pan_draw]: [GameEvent.EVENT_REFRESH_ITEM, GameEvent.EVENT_ACTIVITY_ZHUAN_PAN_DRAW_SUCCESS],
};

/** Badge rule of one sub-activity: it follows that sub-activity's `isRed`. */
export class RedAcitivitySubBase extends RedBaseRule {
  protected override readonly events: readonly EventName[];

  constructor(
    private readonly activity: EActivityType,
    private readonly kind: ESubActivityType,
  ) {
    // The name comes from a static method because `this` cannot be used before super returns. For
    // the same reason `events` is still unset while the base constructor runs.
    super(RedAcitivitySubBase.nameOf(activity, kind));
    // A new run replaces the sub-activities, and the first message of one need not raise an event of its own.
    this.events = [...(EVENTS[kind] ?? []), GameEvent.EVENT_UPDATE_ACTIVITY_MAIN_DATA];
  }

  static nameOf(activity: EActivityType, kind: ESubActivityType): string {
    return `subActivity_${activity}_${kind}`;
  }

  protected override updateState(): void {
    // Looked up each time instead of kept, since a kept object would be stale after a new run.
    // With no such sub-activity the badge is off.
    const part = ActivityManager.getInstance().getSubInfoByIdAndType(this.activity, this.kind);
    this.updateVisible(part?.isRed() ?? false);
  }
}
