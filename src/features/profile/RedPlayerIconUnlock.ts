import { GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';

/** Guide value, stored on the server: the player has opened the avatar chooser. */
const SEEN = 'playerIconUnlock';

export const canChangeAvatar = (): boolean =>
  LevelManager.getInstance().level_normal.maxStage >= GuideConst.UnlockPlayerIconStage;

/** Whether avatars can be changed and the player has never opened the chooser. */
export function isAvatarChooserUnseen(): boolean {
  return canChangeAvatar() && GuideManager.getInstance().getUnlockSystemGuideStepValue(SEEN) === 0;
}

export const markAvatarsSeen = (): void => GuideManager.getInstance().reqDoUnlockSystemGuide(SEEN, 1);

export class RedPlayerIconUnlock extends RedBaseRule {
  protected override readonly events = [
    GameEvent.EVENT_REFRESH_AVATAR,
    GameEvent.EVENT_REFRESH_AVATARRED,
    GameEvent.EVENT_REFRESH_STAGE,
  ];

  protected override updateState(): void {
    this.updateVisible(isAvatarChooserUnseen());
  }
}
