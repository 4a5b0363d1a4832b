import { DayTabRow } from '#features/common/tasks/DayTabRow';
import { GameEvent } from '#shell/events/GameEvent';

/** A day tab of an activity's tasks. */
export class PrefabUI_SubActivityTaskSwitchItem extends DayTabRow {
  protected override readonly chosen = GameEvent.EVENT_ACTIVITY_TASK_SELLECTEDDAY;
}
