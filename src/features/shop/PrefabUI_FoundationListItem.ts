/*
 * Draws one fund from its type id: name, intro, badge, background and, where the fund ends, a
 * countdown. The texts come from foundDescMap and the state from FoundManager. The row owns one
 * countdown, which is disposed before a redraw and when the row is disabled, so no two timers
 * write to the same label.
 */
import { bindView, Label } from '#engine';
import { timeLeft } from '#features/common/timeLeft';
import type { Disposable } from '#shell/events/Disposable';
import { Countdown } from '#shell/net/Countdown';
import { FUNDS } from '#shell/rules/funds';
import { Language } from '#shell/text/Language';
import { toRoman } from '#shell/text/numbers';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_FoundationListItem } from '#views';
import { FoundManager, foundDescMap } from './FoundManager.ts';

/** An entry of the fund list. A tap opens the fund. */
export class PrefabUI_FoundationListItem extends ListItemRender<number> {
  private view!: auto_PrefabUI_FoundationListItem;
  private countdown: Disposable | null = null;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    // this.data is read at the tap, so a redrawn row opens the fund it shows now.
    const open = (): void => {
      if (this.data !== null) ui.open({ panel: 'PrefabUI_FoundationPanel', data: { foundId: this.data } });
    };
    this.onTapEvent(this.node, open);
    this.onTapEvent(this.view.btn_go, open);
  }

  protected override onItemDisable(): void {
    this.countdown?.dispose();
  }

  protected override onRender(type: number): void {
    const { view } = this;
    const funds = FoundManager.getInstance();
    const { name = '', intro = '' } = foundDescMap[type] ?? {};
    const endTime = funds.getEndTime(type);
    // Only funds without windows carry a round number, such as III for round 3.
    const round = FUNDS[type]?.windows === undefined ? toRoman(funds.getRound(type)) : '';
    view.red.active = funds.isFoundRed(type);
    this.setSpriteFrame(view.icon_back, `fundationPlaneBgIcon_${type}`);
    this.setText(view.lb_name, Language.getStrByStr(name) + round);
    this.setText(view.lb_intro, Language.getStrByStr(intro));
    this.countdown?.dispose();
    view.img_titleBg.active = endTime > 0;
    // An end time of 0 means no countdown. The old one is already disposed above, so none is left
    // running on a reused row.
    if (endTime === 0) return;
    this.countdown = new Countdown({ component: view.lb_time.get(Label) as Label, endTime, textFlowKey: timeLeft });
  }
}
