/*
 * Shows a single fund: texts, pass price, progress, time left and the ladder of steps. onUIOpen
 * stores the fund id that the other methods rely on, then subscribes and draws. The fund event and
 * the shop event both lead to a full redraw, since the steps come from FoundManager and the price
 * and discount from ShopManager. Both buy buttons go through offerPass.
 */
import { bindView, Label } from '#engine';
import { drawLadder } from '#features/common/ladder/drawLadder';
import { timeLeft } from '#features/common/timeLeft';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { FUNDS } from '#shell/rules/funds';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_FoundationPanel } from '#views';
import { FoundManager, foundDescMap } from './FoundManager.ts';
import { PrefabUI_FoundationItem } from './PrefabUI_FoundationItem.ts';
import { ShopManager } from './ShopManager.ts';

/** One growth fund with its reward ladder. */
export class PrefabUI_FoundationPanel extends UIBase {
  private view!: auto_PrefabUI_FoundationPanel;
  private foundId = 0;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ foundId }: { foundId: number }): void {
    this.foundId = foundId;
    this.initEvent(GameEvent.EVENT_REFRESH_FOUNDATION, () => this.refreshView());
    this.initEvent(GameEvent.EVENT_REFRESH_SHOP, () => this.refreshView());
    for (const button of [this.view.btn_buy, this.view.advance_back]) this.onTapEvent(button, () => this.offerPass());
    this.refreshView();
  }

  private offerPass(): void {
    const { foundId } = this;
    // The first step stands for the whole fund here: its isBuy tells whether the pass is owned.
    // With no steps the dialog still opens.
    const [first] = FoundManager.getInstance().getTasks(foundId);
    if (!first?.isBuy) ui.open({ panel: 'PrefabUI_FoundationBuyTip', data: { foundId } });
  }

  private refreshView(): void {
    const { view, foundId } = this;
    const funds = FoundManager.getInstance();
    const { name = '', intro = '', ptitle = '' } = foundDescMap[foundId] ?? {};
    const pass = ShopManager.getInstance().getShopInfo(FUNDS[foundId]?.foundShopId ?? 0);
    const steps = funds.getTasks(foundId);
    this.setSpriteFrame(view.icon_top, `fundationPlaneIcon_${foundId}`);
    this.setText(view.lb_title, Language.getStrByStr(name));
    this.setText(view.lb_intro, Language.getStrByStr(intro));
    this.setText(view.lb_progress, Language.getStrByStr(ptitle));
    // Progress is also taken from the first step, and shows 0 for a fund without steps.
    this.setText(view.lb_num, steps[0]?.progress ?? 0);
    this.setText(view.lb_fanli_num, `${pass?.c.discount ?? 0}%`);
    this.setText(view.lb_price, pass?.priceStr ?? '');
    this.refreshTime(funds.getEndTime(foundId));
    drawLadder(view, steps, PrefabUI_FoundationItem);
  }

  private refreshTime(endTime: number): void {
    const { nd_time, lb_time } = this.view;
    // splice(0) empties _disposeArr while handing over its entries, so each old countdown is
    // disposed once and none pile up with the redraws. Anything else kept in that array would be
    // disposed too.
    for (const countdown of this._disposeArr.splice(0)) countdown.dispose();
    nd_time.active = endTime > 0;
    if (endTime === 0) return;
    const component = lb_time.get(Label) as Label;
    this._disposeArr.push(new Countdown({ component, endTime, textFlowKey: timeLeft }));
  }
}
