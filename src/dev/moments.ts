/*
 * Maps names to functions that start an effect with fixed sample values and return at once.
 * `panelTour.hold` looks here before it tries a panel, then runs the frames in which the effect
 * plays.
 */
import { timers } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { TipManager } from '#ui/tips/TipManager';

/** Triggers for effects that are not panels (toasts, the spinner, flying rewards), for screenshots. */
export const moments: Record<string, () => void> = {
  toast: () => TipManager.getInstance().openTip_Text('体力不足，稍后再来吧'),
  power() {
    const tips = TipManager.getInstance();
    tips.showScorllChange(1280, 1350);
    // Starts where the first change ended: 70 up, then 40 down.
    tips.showScorllChange(1350, 1310);
  },
  wait() {
    ui.showLoadingUI();
    timers.after(4, () => ui.hideLoadingUI());
  },
  rewards() {
    const layer = UIManager.getInstance()?.rewardPartLayer;
    for (const item of [EItemID.GOLD, EItemID.DIAMOND, 102001]) layer?.showItem(item, 12, { x: 375, y: 800 });
  },
};
