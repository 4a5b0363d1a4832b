import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';
import { TitleManager } from './TitleManager.ts';

/** Badge rule: the player has a title that they have not looked at. */
export class RedTitleNew extends RedBaseRule {
  protected override readonly events = [GameEvent.EVENT_UPDATE_TITLE_DATA, GameEvent.EVENT_UPDATE_LOCAL_TITLE_DATA];

  protected override updateState(): void {
    this.updateVisible(TitleManager.getInstance().newTitleIds.length > 0);
  }
}
