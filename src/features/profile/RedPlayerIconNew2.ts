import { GameData } from '#shell/data/GameData';
import { canChangeAvatar, RedPlayerIconUnlock } from './RedPlayerIconUnlock.ts';

/** Badge rule: like `RedPlayerIconNew`, but only once avatars can be changed. No badge uses it at present. */
export class RedPlayerIconNew2 extends RedPlayerIconUnlock {
  protected override updateState(): void {
    this.updateVisible(canChangeAvatar() && GameData.getInstance().newAvatarList.length > 0);
  }
}
