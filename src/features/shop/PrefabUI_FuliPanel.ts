/*
 * Switches between four welfare pages by tab. onUILoad builds the page table, onUIOpen picks the
 * page and subscribes, and from then on control runs downwards: layOutTabs decides which tabs are
 * shown and calls refreshView, which redraws the tabs, shows one content node and fills it if it
 * is the card or the rebate page. The other two pages are panels of their own. _type holds the
 * selected page for all these methods.
 */
import { bindView, Label, List, type Node } from '#engine';
import { claim } from '#features/common/claim';
import { timeLeft } from '#features/common/timeLeft';
import { EFuliType, EShopType } from '#shell/data/ShopConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { Countdown } from '#shell/net/Countdown';
import { rebateGift } from '#shell/rules/rebate';
import { Language } from '#shell/text/Language';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_FuliPanel } from '#views';
import { ERebateClaim } from './DailyRebate.ts';
import { drawTab } from './drawTab.ts';
import { PrefabUI_ShopCard } from './PrefabUI_ShopCard.ts';
import { PrefabUI_ShopFanliItem } from './PrefabUI_ShopFanliItem.ts';
import { ShopManager } from './ShopManager.ts';
import { ShopUtil } from './ShopUtil.ts';

const RULES = [
  '1.单日累计充值30元以上可激活奖励，每日可 激活1次',
  '2.激活所有奖励后的第二天或活动阶结束后会 自动开启下一轮每日返礼',
  '3.购买所有礼包、月卡、基金、绿钻都可激活',
];

interface Request {
  type?: EFuliType;
  /** Runs when the panel closes. */
  cb?: () => void;
}

interface Page {
  id: EFuliType;
  tab: Node;
  /** The node shown while this tab is selected. */
  content: Node;
  isShown(): boolean;
  isRed(): boolean;
}

/** The welfare panel: monthly cards, starter gifts, the daily rebate and the login-day gift. */
export class PrefabUI_FuliPanel extends UIBase {
  private view!: auto_PrefabUI_FuliPanel;
  private pages: Page[] = [];
  private _type = EFuliType.Card;
  private _callBack: (() => void) | undefined;

  protected override onUILoad(): void {
    const view = bindView<auto_PrefabUI_FuliPanel>(this.node);
    const shop = () => ShopManager.getInstance();
    this.view = view;
    // The conditions are arrow functions, so refreshTabs may take isRed out of its page and call
    // it alone, and each call reads the current state of the managers.
    this.pages = [
      {
        ...{ id: EFuliType.Card, tab: view.tab_1, content: view.nd_card },
        isShown: () => true,
        isRed: () => shop().isCardRed(),
      },
      {
        ...{ id: EFuliType.NewPlayerGift, tab: view.tab_2, content: view.PrefabUI_NewPlayerGiftPanel },
        isShown: () => shop().giftPacks.isStartGiftOnSale(),
        isRed: () => shop().giftPacks.isStartGiftRed(),
      },
      {
        ...{ id: EFuliType.DailyBack, tab: view.tab_3, content: view.nd_shop },
        isShown: () => SystemManager.getInstance().isOpenSystem(ESystem_ID.ChargeBack),
        isRed: () => shop().rebate.isDailyBackRed(),
      },
      {
        ...{ id: EFuliType.QianChouGift, tab: view.tab_4, content: view.PrefabUI_QianChouGiftPanel },
        isShown: () => shop().loginGift.isOpenQianChouGift,
        isRed: () => shop().loginGift.isQianChouGiftRed(),
      },
    ];
  }

  override onUIOpen(request?: Request): void {
    const { rebate } = ShopManager.getInstance();
    // With || a type of 0 falls back to the cards just like a missing one.
    this._type = request?.type || EFuliType.Card;
    this._callBack = request?.cb;
    this.view.PrefabUICommon_MyProp.active = Consts.IS_GM && Consts.IS_CashCouponItem;
    for (const { id, tab } of this.pages) this.onTapEvent(tab, () => this.choose(id));
    this.onTapEvent(this.view.nd_mrfl_free, () => {
      // hasFreeGift is read at the tap, so a gift already taken sends no request.
      if (rebate.hasFreeGift) claim((done) => rebate.reqDailyCumulative(1, ERebateClaim.freeGift, done));
    });
    this.onTapEvent(this.view.btn_mrfl_rule, () => {
      const txt = RULES.map((rule) => Language.getStrByStr(rule)).join('\n');
      ui.open({ panel: 'PrefabTip_Rule', data: { txt } });
    });
    this.initEvent(GameEvent.EVENT_REFRESH_SHOP, () => this.refreshView());
    // This event redraws only the tabs here; the login-day page listens to it for itself.
    this.initEvent(GameEvent.EVENT_UPDATE_QIAN_CHOU_GIFT, () => this.refreshTabs());
    // A new day can change which pages are on offer, so the tabs are laid out again, not just
    // redrawn.
    this.initEvent(GameEvent.EVENT_REFRESH_NEWDAY, () => this.layOutTabs());
    this.layOutTabs();
  }

  protected override doUIclose(): void {
    const { _callBack } = this;
    // The field is cleared before the call, so the callback runs once per opening and may set a
    // new one without it being wiped.
    this._callBack = undefined;
    _callBack?.();
  }

  private choose(id: EFuliType): void {
    if (id === this._type) return;
    this._type = id;
    this.refreshView();
  }

  private layOutTabs(): void {
    const shown = this.pages.filter((page) => page.isShown());
    for (const page of this.pages) page.tab.active = shown.includes(page);
    // The card page is the fallback because its isShown is constantly true.
    if (!shown.some(({ id }) => id === this._type)) this._type = EFuliType.Card;
    this.refreshView();
  }

  private refreshTabs(): void {
    for (const { id, tab, isRed } of this.pages) drawTab(tab, id === this._type, isRed());
  }

  private refreshView(): void {
    this.refreshTabs();
    // Enabling a content node is also what makes the login-day page redraw itself.
    for (const { id, content } of this.pages) content.active = id === this._type;
    if (this._type === EFuliType.Card) this.refreshCards();
    if (this._type === EFuliType.DailyBack) this.refreshRebate();
  }

  /** Drawing the cards also clears their badge. */
  private refreshCards(): void {
    const { PrefabUI_ShopCard1, PrefabUI_ShopCard2 } = this.view;
    const shop = ShopManager.getInstance();
    const cards = shop.getShopsByType(EShopType.yue_ka);
    [PrefabUI_ShopCard1, PrefabUI_ShopCard2].forEach((node, i) => {
      // Cards are matched to nodes by position; a node without a card keeps what it shows.
      const card = cards[i];
      if (card) node.get(PrefabUI_ShopCard)?.refreshView(card);
    });
    // This has to follow the loop, as each card reads its own badge while drawing.
    if (shop.isCardRed()) shop.readCards();
  }

  private refreshRebate(): void {
    const { view } = this;
    const { rebate } = ShopManager.getInstance();
    const { rows, hasFreeGift, dailyChargeProxy } = rebate;
    const earned = rows.filter((row) => rebate.isEarned(row));
    for (const countdown of this._disposeArr.splice(0)) countdown.dispose();
    const endTime = dailyChargeProxy?.endTime ?? 0;
    const component = view.lb_rebateTime.get(Label) as Label;
    this._disposeArr.push(new Countdown({ component, endTime, textFlowKey: timeLeft }));

    // The price is the target of the first row, and the count is earned days out of all days, such
    // as 3/7.
    const values = { price: ShopUtil.getPriceStr(rows[0]?.target ?? 0), num: `${earned.length}/${rows.length}` };
    const intro = '当日累计充值<color=#e07a10>{price}</color>以上即可领取奖励\n已累充：<color=#318a34>{num}</color>天';
    this.setRichText(view.rt_intro, Language.getStrByStr(intro, values));
    const [item = 0, count = 0] = rebateGift();
    drawRewards(
      [view.nd_mrfl_free.find('ItemIcon')].flatMap((icon) => icon ?? []),
      [[item, count]],
    );
    view.nd_mrfl_free_light.active = hasFreeGift;
    view.nd_mrfl_free_get.active = !hasFreeGift;

    // The list opens at the first day that is earned but unclaimed, or else at today, with one row
    // above it in view. On day 5 with nothing waiting, focus is 4 and listId 3; a waiting first
    // row gives focus 0, and Math.max keeps listId at 0.
    const waiting = rows.findIndex((row) => earned.includes(row) && !rebate.isClaimed(row.id));
    const focus = waiting < 0 ? rebate.day - 1 : waiting;
    refreshList(view.sc_fanli.get(List) as List, rows, PrefabUI_ShopFanliItem, {
      scrollTo: { listId: Math.max(0, focus - 1), timeInSecond: 0 },
    });
  }
}
