import { GameEvent } from '#shell/events/GameEvent';
import { DayTabRow } from '../social/DayTabRow.ts';

/** A day of an activity's tasks. */
export class PrefabUI_SubActivityTaskSwitchItem extends DayTabRow {
  protected override readonly chosen = GameEvent.EVENT_ACTIVITY_TASK_SELLECTEDDAY;
}
