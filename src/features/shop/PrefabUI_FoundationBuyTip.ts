import { bindView } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { FUNDS } from '#shell/rules/funds';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_FoundationBuyTip } from '#views';
import { FoundManager, foundDescMap } from './FoundManager.ts';
import { ShopManager } from './ShopManager.ts';

/** Sells the pass of a growth fund, and claims at once what it brings for the steps so far. */
export class PrefabUI_FoundationBuyTip extends UIBase {
  private view!: auto_PrefabUI_FoundationBuyTip;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ foundId }: { foundId: number }): void {
    this.initEvent(GameEvent.EVENT_REFRESH_FOUNDATION, () => this.refreshView(foundId));
    this.onTapEvent(this.view.btnOK, () => this.buy(foundId));
    this.refreshView(foundId);
  }

  private refreshView(foundId: number): void {
    const { view } = this;
    const funds = FoundManager.getInstance();
    const now = funds.getBuyRewards(foundId);
    const pass = ShopManager.getInstance().getShopInfo(FUNDS[foundId]?.pass ?? 0);
    this.setText(view.lb_title, Language.getStrByStr(foundDescMap[foundId]?.name ?? ''));
    this.setText(view.lb_price, pass?.priceStr ?? '');
    view.nd_curCont.active = now.length > 0;
    drawRewards(view.nd_now.children, now);
    drawRewards(view.nd_all.children, funds.getBuyRewards(foundId, true));
  }

  private buy(foundId: number): void {
    const items = ItemManager.getInstance();
    const claimed = (): void => {
      items.doShowGetRewardByRecords();
      this.closeSelf();
    };
    items.recordsCurNum();
    ShopManager.getInstance().reqShopBuy(FUNDS[foundId]?.pass ?? 0, 1, false, () =>
      FoundManager.getInstance().reqRewardTask(foundId, claimed),
    );
  }
}
