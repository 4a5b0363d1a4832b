import { GuideManager } from '#battle/levels/GuideManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { UIBase } from '#ui/panels/UIBase';

/** The player's mark that the server keeps: the way here has been found. */
export const VIP_SEEN = 'vipOneRed';

/** Tells those who paid a great deal what service they have. */
export class PrefabUI_SuperVipPanel extends UIBase {
  override onUIOpen(): void {
    const guide = GuideManager.getInstance();
    if (guide.getUnlockSystemGuideStepValue(VIP_SEEN) !== 0) return;
    guide.reqDoUnlockSystemGuide(VIP_SEEN, 1);
    eventer.emit(GameEvent.REFRESH_TOTAL_AMOUNT);
  }
}
