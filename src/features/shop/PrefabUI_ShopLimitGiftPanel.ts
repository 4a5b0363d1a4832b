/*
 * Shows the current limited-time gifts as pages with a countdown, page dots and a buy button.
 * Opening fetches the list once and picks the first page; after that, turning a page or buying
 * only moves `_index` or redraws through `refreshView`. A bought gift therefore stays on its page
 * until the panel closes. Each redraw replaces the countdown, and closing stops the last one. A
 * purchase also leaves a flag that makes closing run the pop-up check again.
 */
import { bindView, instantiate, Label, type Node } from '#engine';
import { claim } from '#features/common/claim';
import { EShopLimitGiftType } from '#shell/data/ShopConst';
import type { Disposable } from '#shell/events/Disposable';
import { Countdown } from '#shell/net/Countdown';
import { Language } from '#shell/text/Language';
import { flyInto } from '#ui/motion/flyInto';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_ShopLimitGiftPanel } from '#views';
import type { ShopLimitGiftInfo } from './ShopLimitGiftInfo.ts';
import { ShopManager } from './ShopManager.ts';

const { OrangeHero, RedHero, GrowUp, GrowUp2, UnlockAltar } = EShopLimitGiftType;
const CHEST = 'shopIcon_13';
/**
 * Picture for gifts that are neither hero nor level gifts, including one without a table row.
 */
const STATUE = 'gameResource$textures/scene/building/statue/spriteFrame';
/** Seconds after which the panel closes when it has no gifts. */
const EMPTY = 0.5;

/**
 * The limited-time gifts, one per page. The panel pops up for new gifts, and shrinks into its home button on closing.
 */
export class PrefabUI_ShopLimitGiftPanel extends UIBase {
  private view!: auto_PrefabUI_ShopLimitGiftPanel;
  private _listData: ShopLimitGiftInfo[] = [];
  /**
   * Index into `_listData` of the page on show.
   */
  private _index = 0;
  private _cd: Disposable | null = null;
  /** Set by a purchase, which may unlock the next gift: the pop-up check runs again on closing. */
  private _needCheckAgain = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(request?: { isPop?: boolean }): void {
    const { btn_buy, btn_left, btn_right } = this.view;
    // Forgets a purchase made in an earlier opening, which would otherwise trigger another pop-up
    // check on closing.
    this._needCheckAgain = false;
    this.loadList(request?.isPop === true);
    this.onTapEvent(btn_buy, this.buy);
    this.onTapEvent(btn_left, () => this.turn(-1));
    this.onTapEvent(btn_right, () => this.turn(1));
  }

  protected override doUIclose(): void {
    this._cd?.dispose();
    if (this._needCheckAgain) ShopManager.getInstance().limitGifts.checKShowLimitGift();
  }

  /**
   * Flies into the home button only if that button exists and is visible; otherwise the base
   * animation plays. `done` is passed on in both cases.
   */
  protected override _playPanelHideAnim(done: () => void): void {
    const button = UIManager.getInstance()?.topNode('btn_limitGift');
    if (button?.isValid && button.activeInTree) flyInto(this.view.Panel, button, done);
    else super._playPanelHideAnim(done);
  }

  /** As a pop-up the panel starts at the last gift not shown yet; opened by hand, at the newest unseen one. */
  private loadList(isPop: boolean): void {
    const { limitGifts } = ShopManager.getInstance();
    const list = limitGifts.getLimitList();
    this._listData = list;
    // With no gifts nothing is redrawn or marked as shown; the panel just closes after a short
    // delay.
    if (list.length === 0) {
      this.scheduleOnce(() => this.closeSelf(), EMPTY);
      return;
    }
    const newest = limitGifts.getNewLimitRed();
    // `findLastIndex` gives -1 when no gift matches, which becomes page 0. For a pop-up whose
    // three gifts are shown, new and shown, the result is 1.
    this._index = Math.max(
      0,
      list.findLastIndex((gift) => (isPop ? !gift.getIsShow() : gift.id === newest)),
    );
    // The gifts are marked only after the start page is chosen. Marked earlier, none would count
    // as new and a pop-up would always start at page 0.
    if (isPop) {
      for (const gift of list) gift.setIsShow();
      limitGifts.resetLoginLimitRed();
    } else limitGifts.resetNewShopLimitRed();
    this.refreshView();
  }

  private turn(by: number): void {
    const { length } = this._listData;
    // Adding `length` keeps the sum from going negative, so the pages wrap both ways. With three
    // gifts, -1 from page 0 gives (0 - 1 + 3) % 3 = 2, and +1 from page 2 gives 0.
    this._index = (this._index + by + length) % length;
    this.refreshView();
  }

  private refreshView(): void {
    const { view } = this;
    const gift = this._listData[this._index];
    if (!gift) return;
    for (const arrow of [view.btn_left, view.btn_right]) arrow.active = this._listData.length > 1;
    this.drawOccasion(gift);
    drawRewards(view.nd_item.children, gift.getRewards());
    this.setText(view.lb_price, gift.priceStr);
    // A missing `isCharge` counts as not bought, so the buy button shows.
    view.btn_buy.active = !gift.p.isCharge;
    view.btn_buyGot.active = gift.p.isCharge === true;
    // Without this, the countdown of the previous page would keep running on the same label.
    this._cd?.dispose();
    this._cd = new Countdown({
      component: view.lb_timeLeft.get(Label) as Label,
      endTime: gift.endTime,
      format: 'hh:mm:ss',
      textFlowKey: Language.getStrByStr('剩余时间:  {time}'),
    });
    this.drawPoints();
  }

  private drawOccasion(gift: ShopLimitGiftInfo): void {
    const { icon_hero, icon_gift, rt_title, lb_atOnce, nd_lbfanli, lb_num1 } = this.view;
    const { type, c, heroId } = gift;
    const isHero = type === OrangeHero || type === RedHero;
    const isLevel = type === GrowUp || type === GrowUp2;
    icon_hero.active = isHero;
    icon_gift.active = !isHero;
    if (isHero) this.setSpriteFrame(icon_hero, `heroIconBig_${heroId}`);
    else this.setSpriteFrame(icon_gift, isLevel ? CHEST : STATUE);
    lb_atOnce.active = type !== UnlockAltar; // its slogan says the same
    let text = '';
    if (isLevel) {
      text = '<outline color=#021f17 width=4>恭喜达到<color=#ff9710>{num}</color>级\n为您准备了超值礼包</outline>';
    } else if (type === UnlockAltar) {
      text = '<outline color=#021f17 width=4>恭喜解锁祭坛， 购买立得<color=#ff9710>10</color>连抽！</outline>';
    }
    // The level comes from the first privilege, then from `special`, then 0. Only the level-up
    // text has a place for it.
    const level = c?.privileges?.[0] ?? c?.special ?? 0;
    // Hero gifts leave `text` empty, which clears the title left by another page without a
    // language lookup.
    this.setRichText(rt_title, text && Language.getStrByStr(text, { num: level }));
    nd_lbfanli.active = Boolean(c?.discount);
    this.setText(lb_num1, `${c?.discount}%`);
  }

  private drawPoints(): void {
    const { nd_points, point } = this.view;
    // `point` is the template for the dots, so it is kept out of the list and never destroyed or
    // reused as a page dot.
    const points: Node[] = nd_points.children.filter((one) => one !== point);
    // Removes surplus dots from an earlier, longer list: with five dots and three gifts, the last
    // two go.
    for (const one of points.slice(this._listData.length)) one.destroy();
    this._listData.forEach((_, i) => {
      const one = points[i] ?? nd_points.add(instantiate(point));
      // The template is hidden after the first drawing, so a later copy of it starts hidden too.
      one.active = true;
      const mark = one.child('img_point');
      if (mark) mark.active = i === this._index;
    });
    point.active = false;
  }

  private buy(): void {
    const gift = this._listData[this._index];
    const id = gift?.c?.id;
    // Nothing is requested for an empty list or for a gift without a table row.
    if (!gift || !id) return;
    claim(
      (done) => ShopManager.getInstance().reqShopBuy(id, gift.limitId, false, done, true),
      () => {
        // Only the purchase callback sets this, so closing without buying does not run the check.
        this._needCheckAgain = true;
        this.refreshView();
      },
    );
  }
}
