import { bindView, List, type Node } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { refreshList } from '#ui/lists/refreshList';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_WuhuiZhanlingPanel } from '#views';
import { PrefabUI_SubActivityZhanlingItem } from './PrefabUI_SubActivityZhanlingItem.ts';
import { SubActivityPanel } from './SubActivityPanel.ts';
import type { SubActivityZhanlingInfo } from './SubActivityZhanlingInfo.ts';

/** Steps that stay in sight before the newest one. */
const BEFORE = 2;

/** The pass of an activity and the ladder of its rewards. */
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
    for (const event of [
      GameEvent.EVENT_ACTIVITY_ZHANLING_REFRESH,
      GameEvent.EVENT_ACTIVITY_ITEM_REFRESH,
      GameEvent.EVENT_REFRESH_SHOP,
    ]) {
      this.initEvent(event, () => this.refreshView());
    }
    for (const way of [btn_buy, advance_back]) this.onTapEvent(way, () => this.offerPass());
    this.refreshView();
  }

  private refreshView(): void {
    const { view, info } = this;
    const { taskList, goods, isBuy } = info;
    this.setText(view.lb_fanli_num, goods?.c.discount ?? 0);
    this.setText(view.lb_price, goods?.priceStr ?? '');
    this.setText(view.lb_num, info.progress);
    view.btn_buy.active = !isBuy;
    view.nd_got.active = isBuy;
    const newest = taskList.findLastIndex(({ isReached }) => isReached);
    refreshList(view.sc_steps.get(List) as List, taskList, PrefabUI_SubActivityZhanlingItem, {
      scrollTo: { listId: Math.max(0, newest - BEFORE), timeInSecond: 0 },
    });
  }

  private offerPass(): void {
    const { info } = this;
    if (!info.isBuy) ui.open({ panel: 'PrefabTip_BuyZhanling', data: { info } });
  }
}
