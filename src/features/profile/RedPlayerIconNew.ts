import { GameData } from '#shell/data/GameData';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';

/** Badge rule: the player owns an avatar that they have not looked at. No badge uses it at present. */
export class RedPlayerIconNew extends RedBaseRule {
  protected override readonly events = [GameEvent.EVENT_REFRESH_AVATAR, GameEvent.EVENT_REFRESH_AVATARRED];

  protected override updateState(): void {
    this.updateVisible(GameData.getInstance().newAvatarList.length > 0);
  }
}
