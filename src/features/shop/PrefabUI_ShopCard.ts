/*
 * Draws a monthly card and handles its purchase. refreshView binds the view by itself, so the
 * owner may call it without any set-up; it draws either the days left of an active card or the
 * fixed text of an inactive one. buy calls refreshView again after the purchase, so the price
 * label, badge and countdown follow the new state of the same info.
 */
import { bindView, type Node, RichText } from '#engine';
import { MapManager } from '#features/map/MapManager';
import { EShopCardId } from '#shell/data/ShopConst';
import { Countdown } from '#shell/net/Countdown';
import { time } from '#shell/net/time';
import { DAY } from '#shell/rules/durations';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_ShopCard } from '#views';
import { buyGoods } from './buyGoods.ts';
import type { ShopInfo } from './ShopInfo.ts';
import { ShopManager } from './ShopManager.ts';
import { ShopUtil } from './ShopUtil.ts';

/**
 * Below this remaining time the day count is shown in red.
 */
const ENDING = 3 * DAY;
const VALID =
  '<outline color=#000000 width=2><color=#ffffff>有效期持续</color><color=#00ff00>30</color><color=#ffffff>天</color></outline>';
const LEFT =
  '<outline color=#000000 width=2><color=#ffffff>剩余时间</color><color=#00ff00>{time}</color><color=#ffffff>天</color></outline>';

/** A monthly card with the button that buys or renews it. */
export class PrefabUI_ShopCard extends UIBase {
  refreshView(info: ShopInfo): void {
    const view = bindView<auto_PrefabUI_ShopCard>(this.node);
    const { c, isActive, priceStr } = info;
    // The card is redrawn on the same node, so the countdown of the previous drawing has to go, or
    // it would go on writing to lb_timeLeft.
    for (const countdown of this._disposeArr.splice(0)) countdown.dispose();
    this.setText(view.lb_title, info.namestr);
    this.setText(view.lb_getNum, `X${c.buy_items?.[0]?.[1]}`);
    drawRewards([view.ItemIcon1, view.ItemIcon2], c.daily_gift);
    this.drawPrivileges(info, [view.rt_bonus0, view.rt_bonus1, view.rt_bonus2, view.rt_bonus3]);
    view.nd_adFree.active = c.id === EShopCardId.super;
    view.nd_active.active = isActive;
    view.lb_notActived.active = !isActive;
    view.red.active = ShopManager.getInstance().getCardRed(c.id, false);
    this.setText(view.lb_RMB, isActive ? Language.getStrByStr('{num}续费', { num: priceStr }) : priceStr);
    if (isActive) this.countDays(view.lb_timeLeft, info.endTime);
    else this.setRichText(view.lb_timeLeft, Language.getStrByStr(VALID));
    this.onTapEvent(view.btn_buy, () => this.buy(info));
  }

  private drawPrivileges({ c }: ShopInfo, lines: Node[]): void {
    const { strs, strs2, values } = ShopUtil.getShopCardDesc(c.privileges ?? []);
    lines.forEach((line, i) => {
      // The three arrays run in parallel, and a line beyond their end is drawn empty.
      this.setRichText(line, `${strs[i] ?? ''}<color=#e07a10>${values[i] ?? ''}</color>${strs2[i] ?? ''}`);
    });
  }

  private countDays(label: Node, endTime: number): void {
    // The colour is chosen once per drawing. A card with 2 days left gets the red text; one with
    // exactly 3 days stays green.
    const isEnding = time.getLeftTime(endTime) < ENDING;
    const text = Language.getStrByStr(isEnding ? LEFT.replace('#00ff00', '#ff0000') : LEFT);
    this._disposeArr.push(
      new Countdown({ component: label.get(RichText) as RichText, endTime, format: 'dd', textFlowKey: text }),
    );
  }

  private buy(info: ShopInfo): void {
    // The text is picked before the request, because isActive may be true by the time the callback
    // runs, even for a first purchase.
    const text = info.isActive ? '续费成功' : '购买成功';
    buyGoods(info, 1, () => {
      toast(text);
      MapManager.getInstance().reqGetInfo(); // the card raises the idle rewards
      this.refreshView(info);
    });
  }
}
