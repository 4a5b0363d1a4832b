/*
 * Runs the shop window, whose tabs are described by the `pages` table built on loading.
 * `layOutTabs` decides which tabs are visible and makes sure the current one is among them;
 * `refreshView` then draws the red marks and the title and switches the content area. The daily
 * shop and the diamond packs share one list, while the two gift tabs have panels of their own.
 * Shop events redraw the current tab, a new day lays out the tabs again, and red-mark events touch
 * only the tabs.
 */
import { bindView, Label, List, type Node, Widget } from '#engine';
import { timeLeft } from '#features/common/timeLeft';
import { type EShopType, EShoptTabType } from '#shell/data/ShopConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import type { Disposable } from '#shell/events/Disposable';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { Countdown } from '#shell/net/Countdown';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ShopPanel } from '#views';
import { drawTab } from './drawTab.ts';
import { PrefabUI_ShopChapterGiftPanel } from './PrefabUI_ShopChapterGiftPanel.ts';
import { PrefabUI_ShopItem } from './PrefabUI_ShopItem.ts';
import { ShopManager } from './ShopManager.ts';

interface Request {
  type?: EShoptTabType;
  /** Runs when the panel closes. */
  cb?: () => void;
}

/**
 * One tab with its conditions. These are functions, so visibility and red marks are worked out
 * anew at each layout or redraw.
 */
interface Page {
  id: EShoptTabType;
  tab: Node;
  title: string;
  isShown(): boolean;
  isRed(): boolean;
}

/** Top margin of the goods list with and without the countdown above it. */
const LIST_TOP = { timed: 134, plain: 76 };

const always = (): boolean => true;
const never = (): boolean => false;

/** The shop. Without a `type` it opens on the last visible tab. */
export class PrefabUI_ShopPanel extends UIBase {
  private view!: auto_PrefabUI_ShopPanel;
  /** In the order of their tabs. */
  private pages: Page[] = [];
  /**
   * Id of the open tab. 0 stands for none, which makes `layOutTabs` choose one.
   */
  private current: EShoptTabType | 0 = 0;
  private countdown: Disposable | null = null;
  private cb: (() => void) | undefined;

  protected override onUILoad(): void {
    const view = bindView<auto_PrefabUI_ShopPanel>(this.node);
    // A function, so the manager is looked up at each use and not held from the time of loading.
    const shop = () => ShopManager.getInstance();
    this.view = view;
    this.pages = [
      { id: EShoptTabType.Diamond, tab: view.tab_2, title: '绿钻', isShown: always, isRed: never },
      {
        id: EShoptTabType.DailtLimit,
        tab: view.tab_1,
        title: '每日商店',
        isShown: always,
        isRed: () => shop().isDailyRed(),
      },
      {
        id: EShoptTabType.DailyWeekGift,
        tab: view.tab_3,
        title: '特惠礼包',
        isShown: () => SystemManager.getInstance().isOpenSystem(ESystem_ID.Tehui),
        isRed: () => shop().giftPacks.isDailyWeekGiftRed(),
      },
      {
        id: EShoptTabType.ChapterGift,
        tab: view.tab_4,
        title: '章节礼包',
        isShown: () => shop().giftPacks.getShowChapterGifts().length > 0,
        isRed: () => shop().giftPacks.isChapterGiftRed(),
      },
    ];
  }

  override onUIOpen(request?: Request): void {
    this.current = request?.type ?? 0;
    this.cb = request?.cb;
    // Both flags must be set for this bar to show.
    this.view.PrefabUICommon_MyProp.active = Consts.IS_GM && Consts.IS_CashCouponItem;
    for (const { id, tab } of this.pages) this.onTapEvent(tab, () => this.choose(id));
    this.initEvent(GameEvent.EVENT_REFRESH_SHOP, () => this.refreshView());
    // The visible tabs themselves may differ on a new day, so a plain redraw is not enough here.
    this.initEvent(GameEvent.EVENT_REFRESH_NEWDAY, () => this.layOutTabs());
    this.initEvent(GameEvent.EVENT_REFRESH_SHOPRED, () => this.refreshRed());
    this.layOutTabs();
  }

  protected override doUIclose(): void {
    this.countdown?.dispose();
    const { cb } = this;
    // Cleared before the call: if the callback opens the shop again with a new `cb`, clearing
    // afterwards would wipe that one.
    this.cb = undefined;
    cb?.();
  }

  private layOutTabs(): void {
    const shown = this.pages.filter((page) => page.isShown());
    for (const page of this.pages) page.tab.active = shown.includes(page);
    // Covers an opening without a `type` as well as a tab that is hidden or has just disappeared.
    // If neither gift tab is visible, the last one left is the daily shop; if all four are, it is
    // the chapter gifts.
    if (!shown.some(({ id }) => id === this.current)) this.current = shown.at(-1)?.id ?? 0;
    this.refreshView();
    this.refreshChapters();
  }

  private choose(id: EShoptTabType): void {
    // A tap on the open tab does nothing, so it does not draw the chapter gifts again either.
    if (id === this.current) return;
    this.current = id;
    this.refreshView();
    this.refreshChapters();
  }

  private refreshRed(): void {
    // `isRed` is called detached from its page, so the functions in the table must not rely on
    // `this` being the page.
    for (const { id, tab, isRed } of this.pages) drawTab(tab, id === this.current, isRed());
  }

  private refreshView(): void {
    const { view, current } = this;
    const { nd_shop, PrefabUI_ShopDailyGiftPanel, PrefabUI_ShopChapterGiftPanel } = view;
    this.refreshRed();
    this.setText(view.lb_title, Language.getStrByStr(this.pages.find(({ id }) => id === current)?.title ?? ''));
    PrefabUI_ShopDailyGiftPanel.active = current === EShoptTabType.DailyWeekGift;
    PrefabUI_ShopChapterGiftPanel.active = current === EShoptTabType.ChapterGift;
    nd_shop.active = current === EShoptTabType.DailtLimit || current === EShoptTabType.Diamond;
    // The cast holds because only the daily shop and the diamond packs make `nd_shop` active.
    if (nd_shop.active) this.refreshGoods(current as number);
  }

  /** Drawing marks the chapter gifts as seen, so this runs on a tab change only, not on every shop event. */
  private refreshChapters(): void {
    if (this.current !== EShoptTabType.ChapterGift) return;
    this.view.PrefabUI_ShopChapterGiftPanel.get(PrefabUI_ShopChapterGiftPanel)?.refreshView();
  }

  /** Draws the daily shop or the diamond packs. Their tab ids equal their shop types. */
  private refreshGoods(type: EShopType): void {
    const goods = ShopManager.getInstance().getShopsByType(type);
    const list = this.view.sc.get(List) as List;
    // The drawing function closes over the `goods` of this refresh, so it is replaced each time
    // and is in place before the count is set. A row without goods is skipped.
    list.render = (row, i) => {
      const info = goods[i];
      if (info) row.get(PrefabUI_ShopItem)?.onBaseRender(info);
    };
    list.count = goods.length;
    this.refreshTime();
  }

  private refreshTime(): void {
    const { nd_timeLeft, lb_timeLeft, sc } = this.view;
    const isTimed = this.current === EShoptTabType.DailtLimit;
    // Stopped before the early return, so that switching from the daily shop to the diamond packs
    // ends the countdown too.
    this.countdown?.dispose();
    nd_timeLeft.active = isTimed;
    // The countdown takes 134 - 76 = 58 units above the list, which the list gets back on the
    // diamond tab.
    (sc.get(Widget) as Widget).top = isTimed ? LIST_TOP.timed : LIST_TOP.plain;
    if (!isTimed) return;
    this.countdown = new Countdown({
      component: lb_timeLeft.get(Label) as Label,
      endTime: ShopManager.getInstance().dailyEndTime,
      textFlowKey: timeLeft,
    });
  }
}
