import { bindView, Label, List, type Node, Widget } from '#engine';
import { type EShopType, EShoptTabType } from '#shell/data/ShopConst';
import type { Disposable } from '#shell/events/Disposable';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { Countdown } from '#shell/net/Countdown';
import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ShopPanel } from '#views';
import { PrefabUI_ShopItem } from './PrefabUI_ShopItem.ts';
import { ShopManager } from './ShopManager.ts';

interface Request {
  type?: EShoptTabType;
  /** Runs when the panel closes. */
  cb?: () => void;
}

interface Page {
  id: EShoptTabType;
  tab: Node;
  title: string;
  isShown(): boolean;
  isRed(): boolean;
}

/** Of a tab: its faces and its badge. */
function show(tab: Node, part: string, on: boolean): void {
  const node = tab.child(part);
  if (node) node.active = on;
}

/** Distance of the goods from the upper edge, below the time left and without it. */
const LIST_TOP = { timed: 134, plain: 76 };

const always = (): boolean => true;
const never = (): boolean => false;

/** The shop: pages of goods, of which the last one there is opens by itself. */
export class PrefabUI_ShopPanel extends UIBase {
  private view!: auto_PrefabUI_ShopPanel;
  /** In the order of their tabs. */
  private pages: Page[] = [];
  private current: EShoptTabType | 0 = 0;
  private countdown: Disposable | null = null;
  private cb: (() => void) | undefined;

  protected override onUILoad(): void {
    const view = bindView<auto_PrefabUI_ShopPanel>(this.node);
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
    ];
  }

  protected override onUIOpen(request: Request | null): void {
    this.current = request?.type ?? 0;
    this.cb = request?.cb;
    this.view.PrefabUICommon_MyProp.active = Consts.IS_GM && Consts.IS_CashCouponItem;
    for (const { id, tab } of this.pages) this.onTapEvent(tab, () => this.choose(id));
    this.initEvent(GameEvent.EVENT_REFRESH_SHOP, () => this.refreshView());
    this.initEvent(GameEvent.EVENT_REFRESH_NEWDAY, () => this.layTabs());
    this.initEvent(GameEvent.EVENT_REFRESH_SHOPRED, () => this.refreshRed());
    this.layTabs();
  }

  protected override doUIclose(): void {
    this.countdown?.dispose();
    const { cb } = this;
    this.cb = undefined;
    cb?.();
  }

  private layTabs(): void {
    const shown = this.pages.filter((page) => page.isShown());
    for (const page of this.pages) page.tab.active = shown.includes(page);
    if (!shown.some(({ id }) => id === this.current)) this.current = shown.at(-1)?.id ?? 0;
    this.refreshView();
  }

  private choose(id: EShoptTabType): void {
    if (id === this.current) return;
    this.current = id;
    this.refreshView();
  }

  private refreshRed(): void {
    for (const { tab, isRed } of this.pages) show(tab, 'red', isRed());
  }

  private refreshView(): void {
    const { view, current } = this;
    this.refreshRed();
    for (const { id, tab, title } of this.pages) {
      show(tab, 'normal', id !== current);
      show(tab, 'selected', id === current);
      if (id === current) this.setText(view.lb_title, Language.getStrByStr(title));
    }
    this.refreshGoods(current as number);
  }

  /** The first pages show the goods of the type that has their number. */
  private refreshGoods(type: EShopType): void {
    const goods = ShopManager.getInstance().getShopsByType(type);
    const list = this.view.sc.get(List) as List;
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
    this.countdown?.dispose();
    nd_timeLeft.active = isTimed;
    (sc.get(Widget) as Widget).top = isTimed ? LIST_TOP.timed : LIST_TOP.plain;
    if (!isTimed) return;
    this.countdown = new Countdown({
      component: lb_timeLeft.get(Label) as Label,
      endTime: ShopManager.getInstance().dailyEndTime,
      textFlowKey: (left) => Language.getStrByStr('剩余时间: {time}', { time: time.commonLeftTimeFromat(left) }),
    });
  }
}
