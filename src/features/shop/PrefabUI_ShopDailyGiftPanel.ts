/*
 * Shows either the daily or the weekly gifts, with a tab and a badge for each. period selects the
 * gifts, the end time and the highlighted tab; choose changes it and redraws, and it outlives a
 * disable, so the page comes back on the same tab. Shop events lead to the same refreshView, which
 * replaces the countdown and rebuilds the rows.
 */
import { bindView, Label, List } from '#engine';
import { timeLeft } from '#features/common/timeLeft';
import { EBuyState } from '#shell/data/ShopConst';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ShopDailyGiftPanel } from '#views';
import { drawTab } from './drawTab.ts';
import { PrefabUI_ShopDailyGiftItem } from './PrefabUI_ShopDailyGiftItem.ts';
import { ShopManager } from './ShopManager.ts';

const [DAY, WEEK] = [1, 2];

/** The page of daily and weekly gifts in the shop. It redraws whenever its node is enabled. */
export class PrefabUI_ShopDailyGiftPanel extends UIBase {
  private view!: auto_PrefabUI_ShopDailyGiftPanel;
  private period = DAY;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIEnable(): void {
    this.initEvent(GameEvent.EVENT_REFRESH_SHOP, () => this.refreshView());
    this.onTapEvent(this.view.tab_1, () => this.choose(DAY));
    this.onTapEvent(this.view.tab_2, () => this.choose(WEEK));
    this.refreshView();
  }

  private choose(period: number): void {
    if (period === this.period) return;
    this.period = period;
    this.refreshView();
  }

  /** Draws nothing until both the daily and the weekly gifts have been pushed. */
  private refreshView(): void {
    const { view, period } = this;
    const { giftPacks } = ShopManager.getInstance();
    const { dailyGiftProxy, weekGiftProxy, dailyGiftInfos, weekGiftInfos } = giftPacks;
    if (!dailyGiftProxy || !weekGiftProxy) return;
    drawTab(view.tab_1, period === DAY, giftPacks.isDailyGiftRed());
    drawTab(view.tab_2, period === WEEK, giftPacks.isWeekGiftRed());

    // Proxy and infos are picked as a pair, so the countdown belongs to the gifts listed.
    const [gift, infos] = period === DAY ? [dailyGiftProxy, dailyGiftInfos] : [weekGiftProxy, weekGiftInfos];
    // Each redraw makes a new countdown for lb_time, so the old one must be disposed first.
    for (const countdown of this._disposeArr.splice(0)) countdown.dispose();
    this._disposeArr.push(
      new Countdown({
        component: view.lb_time.get(Label) as Label,
        endTime: gift.endTime ?? 0,
        textFlowKey: timeLeft,
      }),
    );

    const isSoldOut = (info: (typeof infos)[number]): boolean => info.buyState() === EBuyState.soldOut;
    // Sold-out gifts go to the end and both groups keep their order: with A and C sold out, A, B,
    // C, D becomes B, D, A, C.
    const rows = [...infos.filter((info) => !isSoldOut(info)), ...infos.filter(isSoldOut)];
    const list = view.sc_gifts.get(List) as List;
    list.render = (row, i) => {
      const info = rows[i];
      if (info) row.get(PrefabUI_ShopDailyGiftItem)?.onBaseRender(info);
    };
    list.count = rows.length;
  }
}
