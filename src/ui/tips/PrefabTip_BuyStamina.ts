/*
 * Sells stamina by two routes, a diamond payment and an ad, and shows how often each can still be
 * used today. Both buttons end in refill, which sends the request and, when it is answered,
 * redraws the counters and shows the reward. The counters are read from ItemManager at each draw,
 * so the panel keeps no copy of its own.
 */
import { bindView, type Node } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { staminaRule } from '#shell/rules/stamina';
import { Language } from '#shell/text/Language';
import { Utility } from '#shell/util/Utility';
import type { auto_PrefabTip_BuyStamina } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { showReward } from './showReward.ts';

/**
 * The payment code that is sent with the recovery request; it also selects the amount in refill.
 */
const [WITH_DIAMONDS, WITH_AD] = [1, 2] as const;

/** Offers stamina for diamonds or for an ad. */
export class PrefabTip_BuyStamina extends UIBase {
  private view!: auto_PrefabTip_BuyStamina;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { btn_buy1, btn_buy2 } = this.view;
    const price = staminaRule('price');
    this.onTapEvent(btn_buy1, () => {
      // A balance below the price ends the tap here, before a request is made.
      if (ItemManager.getInstance().hasEnough(EItemID.DIAMOND, price, true)) this.refill(WITH_DIAMONDS);
    });
    this.onTapEvent(btn_buy2, () => cardHooks.playAdVideo(() => this.refill(WITH_AD)));
    this.setText(this.view.lb_start, `x${price}`);
    this.draw();
  }

  private draw(): void {
    const { view } = this;
    const { staminaAddTimes, staminaAddTimesbyAd } = ItemManager.getInstance();
    this.drawOption(view.lb_num1, view.lb_limit1, view.btn_buy1, staminaRule('forDiamonds'), staminaAddTimes);
    this.drawOption(view.lb_num2, view.lb_limit2, view.btn_buy2, staminaRule('forAd'), staminaAddTimesbyAd);
  }

  private drawOption(gain: Node, limit: Node, button: Node, stamina: number, left: number): void {
    this.setText(gain, `x${stamina}`);
    this.setText(limit, Language.getStrByStr('今日剩余次数：{num}', { num: left }));
    // With 1 use left the button stays active; 0 or less turns it gray and stops taps.
    Utility.setNodeGray(button, left <= 0);
    this.setButtonInteractable(button, left > 0);
  }

  private refill(payment: typeof WITH_DIAMONDS | typeof WITH_AD): void {
    const num = staminaRule(payment === WITH_DIAMONDS ? 'forDiamonds' : 'forAd');
    ItemManager.getInstance().reqRecoverStamina(payment, () => {
      // The answer can arrive after the panel has closed, so only the redraw depends on it being
      // in the tree; the reward is shown either way.
      if (this.node.activeInTree) this.draw();
      showReward([{ id: EItemID.STAMINA, num }]);
    });
  }
}
