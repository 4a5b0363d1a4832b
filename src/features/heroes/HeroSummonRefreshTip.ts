/*
 * Takes a callback at opening and reports the chosen payment through it, then closes. The ad path
 * reports only from the callback given to the video, the diamond path only after a check of the
 * stock; the caller carries out the refresh.
 */
import { bindView } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { ItemManager } from '#shell/data/ItemManager';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_HeroSummonRefreshTip } from '#views';
import { HeroSummonData } from './HeroSummonData.ts';

export const WITH_AD = 1;
export const WITH_DIAMONDS = 2;
export type RefreshPayment = typeof WITH_AD | typeof WITH_DIAMONDS;

/** Offers an early refresh of the tavern, for an advertisement or for diamonds. */
export class HeroSummonRefreshTip extends UIBase {
  override onUIOpen({ cb }: { cb(way: RefreshPayment): void }): void {
    const view = bindView<auto_HeroSummonRefreshTip>(this.node);
    const tavern = HeroSummonData.getInstance();
    const choose = (way: RefreshPayment): void => {
      cb(way);
      this.closeSelf();
    };
    this.setText(view.lb_cost, `x${tavern.getRefreshCost().num}`);
    view.btn_ads.active = tavern.getAdTimes() > 0;
    this.onTapEvent(view.btn_ads, () => cardHooks.playAdVideo(() => choose(WITH_AD)));
    this.onTapEvent(view.btn_zs, () => {
      // The cost is read again at the tap, so the check uses the price of that moment. With too
      // few diamonds the panel stays open and cb is not called.
      const { id, num } = tavern.getRefreshCost();
      if (ItemManager.getInstance().hasEnough(id, num, true)) choose(WITH_DIAMONDS);
    });
  }
}
