import { GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { GameEvent } from '#shell/events/GameEvent';
import { RedBaseRule } from '#ui/badges/RedBaseRule';

/** The guide's record that the player has seen the avatars. */
const SEEN = 'playerIconUnlock';

/** The avatars can be changed from this chapter on, and the player has not been there. */
export function isAvatarNews(): boolean {
  return (
    LevelManager.getInstance().level_normal.maxStage >= GuideConst.UnlockPlayerIconStage &&
    GuideManager.getInstance().getUnlockSystemGuideStepValue(SEEN) === 0
  );
}

export const markAvatarsSeen = (): void => GuideManager.getInstance().reqDoUnlockSystemGuide(SEEN, 1);

export class RedPlayerIconUnlock extends RedBaseRule {
  protected override readonly events = [
    GameEvent.EVENT_REFRESH_AVATAR,
    GameEvent.EVENT_REFRESH_AVATARRED,
    GameEvent.EVENT_REFRESH_STAGE,
  ];

  protected override updateState(): void {
    this.updateVisible(isAvatarNews());
  }
}
