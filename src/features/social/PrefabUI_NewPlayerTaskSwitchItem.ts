import { DayTabRow } from '#features/common/tasks/DayTabRow';
import { GameEvent } from '#shell/events/GameEvent';

/** A day tab of the new-player tasks. */
export class PrefabUI_NewPlayerTaskSwitchItem extends DayTabRow {
  protected override readonly chosen = GameEvent.EVENT_NEWPLAYER_SELLECT_DAY;
}
