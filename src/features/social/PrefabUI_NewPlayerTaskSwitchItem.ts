import { GameEvent } from '#shell/events/GameEvent';
import { DayTabRow } from './DayTabRow.ts';

/** A day of the new players' programme. */
export class PrefabUI_NewPlayerTaskSwitchItem extends DayTabRow {
  protected override readonly chosen = GameEvent.EVENT_NEWPLAYER_SELLECT_DAY;
}
