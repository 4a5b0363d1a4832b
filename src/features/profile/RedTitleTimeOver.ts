import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';
import { TitleManager } from './TitleManager.ts';

/** Badge rule: a title has expired, and the player has not been notified. */
export class RedTitleTimeOver extends RedBaseRule {
  protected override readonly events = [GameEvent.EVENT_UPDATE_TITLE_DATA, GameEvent.EVENT_UPDATE_LOCAL_TITLE_DATA];

  protected override updateState(): void {
    this.updateVisible(TitleManager.getInstance().timeOverTitleIds.length > 0);
  }
}
