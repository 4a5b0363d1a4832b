/*
 * Shows the price, discount, progress and reward ladder of a battle pass, and offers the pass for
 * sale. Three kinds of event lead to the same full redraw, so the figures are read afresh from the
 * info each time and none are kept here.
 */
import { bindView, type Node } from '#engine';
import { drawLadder } from '#features/common/ladder/drawLadder';
import { GameEvent } from '#shell/events/GameEvent';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_WuhuiZhanlingPanel } from '#views';
import { PrefabUI_SubActivityZhanlingItem } from './PrefabUI_SubActivityZhanlingItem.ts';
import { SubActivityPanel } from './SubActivityPanel.ts';
import type { SubActivityZhanlingInfo } from './SubActivityZhanlingInfo.ts';

/** An activity's battle pass with its reward ladder. */
export class PrefabUI_SubActivityZhanlingPanel extends SubActivityPanel<SubActivityZhanlingInfo> {
  private view!: auto_PrefabUI_WuhuiZhanlingPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override get timeLabel(): Node {
    return this.view.lb_time;
  }

  protected override onShow(): void {
    const { btn_buy, advance_back } = this.view;
    // The redraw combines pass, item and shop data, so a change in any of the three has to trigger
    // it.
    for (const event of [
      GameEvent.EVENT_ACTIVITY_ZHANLING_REFRESH,
      GameEvent.EVENT_ACTIVITY_ITEM_REFRESH,
      GameEvent.EVENT_REFRESH_SHOP,
    ]) {
      this.initEvent(event, () => this.refreshView());
    }
    for (const button of [btn_buy, advance_back]) this.onTapEvent(button, () => this.offerPass());
    this.refreshView();
  }

  private refreshView(): void {
    const { view, info } = this;
    // Shows 0 while there is no shop configuration.
    this.setText(view.lb_fanli_num, info.shopConfig?.discount ?? 0);
    this.setText(view.lb_price, info.priceStr);
    this.setText(view.lb_num, info.progress);
    drawLadder(view, info.taskList, PrefabUI_SubActivityZhanlingItem);
  }

  private offerPass(): void {
    const { info } = this;
    // Both buttons stay tappable after the purchase; this check is what stops the tip from opening
    // again.
    if (!info.isBuy) ui.open({ panel: 'PrefabTip_BuyZhanling', data: { info } });
  }
}
