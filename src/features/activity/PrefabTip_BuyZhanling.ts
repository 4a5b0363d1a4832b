import { bindView } from '#engine';
import { passRewards } from '#features/common/ladder/passRewards';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { UIBase } from '#ui/panels/UIBase';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabTip_BuyZhanling } from '#views';
import { ActivityUtil } from './ActivityUtil.ts';
import type { SubActivityZhanlingInfo } from './SubActivityZhanlingInfo.ts';

/** Sells the pass of an activity, and claims at once what it brings for the steps so far. */
export class PrefabTip_BuyZhanling extends UIBase {
  private view!: auto_PrefabTip_BuyZhanling;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ info }: { info: SubActivityZhanlingInfo }): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_ZHANLING_REFRESH, () => this.refreshView(info));
    this.onTapEvent(this.view.btnOK, () => this.buy(info));
    this.refreshView(info);
  }

  private refreshView({ taskList, goods, mainActivityId }: SubActivityZhanlingInfo): void {
    const { view } = this;
    const now = passRewards(taskList);
    this.setText(view.lb_title, ActivityUtil.getSubActivityZhanLingName(mainActivityId));
    this.setText(view.lb_price, goods?.priceStr ?? '');
    view.nd_curCont.active = now.length > 0;
    drawRewards(view.nd_now.children, now);
    drawRewards(view.nd_all.children, passRewards(taskList, true));
  }

  private buy(info: SubActivityZhanlingInfo): void {
    const items = ItemManager.getInstance();
    const claimed = (): void => {
      items.doShowGetRewardByRecords();
      this.closeSelf();
    };
    items.recordsCurNum();
    info.reqBuy(() => info.reqRewardTask(claimed));
  }
}
