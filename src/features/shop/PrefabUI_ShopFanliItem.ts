/*
 * Draws a rebate day and lets the player claim it or go to the gift shop. Whether a day is earned
 * or claimed comes from rebate; whether it is today comes from comparing day numbers. These three
 * facts decide the amounts and the nodes shown.
 */
import { bindView } from '#engine';
import { claim } from '#features/common/claim';
import { EShoptTabType } from '#shell/data/ShopConst';
import type { OftenTaskRow } from '#shell/tables/OftenTaskJson';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_ShopFanliItem } from '#views';
import { ERebateClaim } from './DailyRebate.ts';
import { ShopManager } from './ShopManager.ts';

/** One day of the daily rebate. */
export class PrefabUI_ShopFanliItem extends ListItemRender<OftenTaskRow> {
  private view!: auto_PrefabUI_ShopFanliItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    const { rebate } = ShopManager.getInstance();
    // The id is read when the request is sent, so a reused row claims the day it shows.
    const request = (done: () => void) => rebate.reqDailyCumulative(this.data?.id ?? 0, ERebateClaim.row, done);
    this.onTapEvent(this.view.btn_recive, () => claim(request));
    this.onTapEvent(this.view.btn_go, () =>
      ui.open({ panel: 'PrefabUI_ShopPanel', data: { type: EShoptTabType.DailyWeekGift } }),
    );
  }

  protected override onRender(row: OftenTaskRow): void {
    const { id, name, target, reward, day = 1 } = row;
    const { view } = this;
    const { rebate } = ShopManager.getInstance();
    const isReached = rebate.isEarned(row);
    const isClaimed = rebate.isClaimed(id);
    const isToday = day === rebate.day;
    // Only today shows the real charge; an earned day counts as full and any other as 0. With a
    // target of 30, 12 paid today gives 12/30 and a bar at 0.4, while 45 gives 45/30 and a full
    // bar.
    const paid = isToday ? (rebate.dailyChargeProxy?.charge ?? 0) : isReached ? target : 0;
    this.setText(view.lb_day, Language.getStrByStr(name));
    drawRewards(view.nd_items.children, reward);
    this.setText(view.lb_pb, `${paid}/${target}`);
    this.setProgress(view.pb, Math.min(1, paid / target));
    view.nd_got.active = isClaimed;
    view.btn_recive.active = isReached && !isClaimed;
    view.btn_go.active = isToday && !isReached;
    // A day is locked when it is neither today nor earned.
    view.nd_locked.active = !isToday && !isReached;
    view.nd_load.active = !isClaimed && (isToday || isReached);
  }
}
