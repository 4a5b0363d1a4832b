import { GuideManager } from '#battle/levels/GuideManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { UIBase } from '#ui/panels/UIBase';

/** Guide value, stored on the server: the player has opened this panel. */
export const VIP_SEEN = 'vipOneRed';

/** The service offer for players who have paid a large total. */
export class PrefabUI_SuperVipPanel extends UIBase {
  override onUIOpen(): void {
    const guide = GuideManager.getInstance();
    if (guide.getUnlockSystemGuideStepValue(VIP_SEEN) !== 0) return;
    guide.reqDoUnlockSystemGuide(VIP_SEEN, 1);
    eventer.emit(GameEvent.REFRESH_TOTAL_AMOUNT);
  }
}
