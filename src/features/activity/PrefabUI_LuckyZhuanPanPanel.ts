/*
 * Runs the wheel screen: it draws prizes, costs and progress, and turns a tap on a draw button
 * into a request, a spin and a prize display. `doDraw` only sends the request; the wheel moves
 * when the success event arrives and the won slots are read from the manager's data. Once the
 * wheel stops, the won slots light up, and after a pause the prizes are shown and the buttons
 * return. `slot` has to match where `spin` has left the wheel, and `_isTween` blocks drawing and
 * closing in the meantime.
 */
import { bindView, Label, List, screen, Toggle } from '#engine';
import { timeLeft } from '#features/common/timeLeft';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { time } from '#shell/net/time';
import { unlessPending } from '#shell/net/unlessPending';
import { SysJson } from '#shell/tables/SysJson';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { confirm } from '#ui/tips/confirm';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_LuckyZhuanPanPanel } from '#views';
import { EActivityType, ESubActivityType } from './ActivityConst.ts';
import { drawCountFill } from './drawCountFill.ts';
import { LuckyZhuanPanManager } from './LuckyZhuanPanManager.ts';
import { PrefabUI_LuckyZhuanPanRewardItem } from './PrefabUI_LuckyZhuanPanRewardItem.ts';
import { PrefabUI_LuckyZhuanPanRewardItem2 } from './PrefabUI_LuckyZhuanPanRewardItem2.ts';
import { RedAcitivitySubBase } from './RedAcitivitySubBase.ts';
import { WheelSpin } from './WheelSpin.ts';

const KEY = EItemID.LuckyCoin;
/** Draws of the left and the right button. Each draw costs one key. */
const [LEFT, RIGHT] = [1, 5];
/**
 * Colours of the cost labels: white when the keys held cover the draws, red when they do not.
 */
const [ENOUGH, SHORT] = [0xffffff, 0xe83b3b];
/** `Sys` row with the number of draws within which the grand prize is guaranteed. */
const GUARANTEE_ROW = 25;
/** Seconds between the wheel stopping and the prizes being shown. */
const PAUSE = 1.5;
/** Height that the wheel needs at full scale. */
const FULL_HEIGHT = 950;

/** The lucky wheel. */
export class PrefabUI_LuckyZhuanPanPanel extends UIBase {
  private view!: auto_PrefabUI_LuckyZhuanPanPanel;
  private spin!: WheelSpin;
  /** The slot under the pointer. */
  private slot = 0;
  /** True from the start of the spin until the prizes are shown. */
  private _isTween = false;
  /**
   * Removes the resize listener. It is null while the panel is disabled.
   */
  private unlisten: (() => void) | null = null;

  private get wheel(): LuckyZhuanPanManager {
    return LuckyZhuanPanManager.getInstance();
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.spin = new WheelSpin(this.view.img_zhuanPanBg2);
    // The add event of the key counter leads to the gift-pack shop, as does a draw without enough
    // keys.
    const keys = this.view.nd_currencys.get(UICommon_MyProp);
    if (keys) keys.addEvents = [() => this.onBtnLuckyLiBao()];
  }

  protected override onUIEnable(): void {
    this.unlisten = screen.onResize(() => this.delayResize(), this);
    this.delayResize();
  }

  /**
   * Cancels the scheduled callbacks, so that a prize display still waiting for its pause cannot
   * run on a closed panel. The wheel and `slot` go back to 0 together, because the next spin
   * starts from `slot`.
   */
  protected override onUIDisable(): void {
    this.unlisten?.();
    this.unlisten = null;
    this.unscheduleAllCallbacksExtend();
    this.spin.jumpTo(0);
    this.slot = 0;
    this.wheel.zhuanPanSubActivityData?.takeAwards(); // drop prizes not shown yet when closed from outside
  }

  override onUIOpen(): void {
    const { view } = this;
    // The panel may have been closed from outside in the middle of a spin, which leaves `_isTween`
    // true and the buttons hidden. Without this reset it would reopen locked.
    this.setZhuanPanTweenState(false);
    this.updateView();
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, () => this.updateViewForBtnDraw());
    this.initEvent(GameEvent.EVENT_ACTIVITY_ZHUAN_PAN_DRAW_SUCCESS, () => this.luckyZhuanPanDrawSuccess());
    this.initEvent(GameEvent.EVENT_ACTIVITY_PROGRESS_CHANGE, () => this.updateViewForTotalCountReward());
    this.initEvent(GameEvent.EVENT_ACTIVITY_GOT_PROGRESS_REWARD, () => this.updateViewForTotalCountReward());
    this.onTapEvent(view.btn_rule, () => this.onBtnRule());
    this.onTapEvent(view.btn_luckyLiBao, () => this.onBtnLuckyLiBao());
    this.onTapEvent(view.btn_draw1, () => this.doDraw(LEFT));
    this.onTapEvent(view.btn_draw2, () => this.doDraw(RIGHT));
    this.onTapEvent(view.btn_close, () => this.onBtnClose());
    const gifts = RedAcitivitySubBase.nameOf(EActivityType.lucky_zhuan_pan, ESubActivityType.li_bao_shop);
    this._disposeArr.push(visibleRedPoint(gifts, view.red_luckLiBao));
  }

  // ---- drawing ------------------------------------------------------------------------------------------------------

  private get slots(): PrefabUI_LuckyZhuanPanRewardItem[] {
    return this.view.nd_content_rewards.getAll(PrefabUI_LuckyZhuanPanRewardItem);
  }

  /**
   * Slots and prizes are paired by index, and a slot without a prize is left as it is. The name of
   * the big reward comes from prize 0. The skip toggle is switched off on each opening, so the
   * choice does not carry over.
   */
  private updateView(): void {
    const { view } = this;
    const prizes = this.wheel.luckyZhuanPanRewards;
    this.slots.forEach((slot, i) => {
      const prize = prizes[i];
      if (prize) slot.updateView(prize, i);
    });
    this.setText(view.lb_bigRewardName, ItemManager.getInstance().getName(prizes[0]?.[0] ?? 0));
    this.setText(view.lb_costNum1, `x${LEFT}`);
    this.setText(view.lb_costNum2, `x${RIGHT}`);
    const skip = view.tog_skipAnima.get(Toggle);
    if (skip) skip.checked = false;
    this.updateViewForEndTime();
    this.updateViewForZhuanPanCenter();
    this.updateViewForTotalCountReward();
    this.updateViewForBtnDraw();
  }

  private updateViewForEndTime(): void {
    const component = this.view.lb_time.get(Label) as Label;
    const endTime = this.wheel.zhuanPanSubActivityData?.activityEndTime ?? 0;
    this._disposeArr.push(new Countdown({ component, endTime, textFlowKey: timeLeft, complete: () => this.end() }));
  }

  private async end(): Promise<void> {
    this.setText(this.view.lb_time, Language.getStrByStr('活动已结束'));
    const text = Language.getStrByStr('幸运转盘活动已结束');
    // The panel closes only on a 'yes'. With another result it stays open and shows the ended
    // text.
    if ((await confirm({ text, showNo: false, showClose: false })) === 'yes') this.closeSelf();
  }

  /** Shows the draws left until the guaranteed grand prize. */
  private updateViewForZhuanPanCenter(): void {
    // If the row holds 50 and the current count is 12, the label says 38 more draws. Without wheel
    // data the count is taken as 0, so the full number appears.
    const count = SysJson.int(GUARANTEE_ROW, 0) - (this.wheel.zhuanPanSubActivityData?.zhuanPanCurCount ?? 0);
    const text = '<outline color=#000000 width=4>再抽<color=#1eff1e>{count}</color>次</outline>';
    this.setRichText(this.view.rt_count, Language.getStrByStr(text, { count }));
  }

  private updateViewForTotalCountReward(): void {
    const { view, wheel } = this;
    const rows = wheel.luckyZhuanPanTotalCountRewards;
    const count = wheel.progressRwdSubActivityData?.curProgressVal ?? 0;
    refreshList(view.sc_totalCountReward.get(List) as List, rows, PrefabUI_LuckyZhuanPanRewardItem2);
    this.setText(view.lb_totalCount, count);
    // `special` is the total number of draws that a row asks for. The fill of the bar is worked
    // out from the player's total and these targets, in row order.
    const targets = rows.map(({ special }) => special);
    this.setProgress(view.pb_count, drawCountFill(count, targets));
  }

  private updateViewForBtnDraw(): void {
    const { lb_costNum1, lb_costNum2 } = this.view;
    const keys = ItemManager.getInstance().getNum(KEY);
    // With 3 keys, the left cost of 1 is white and the right cost of 5 is red.
    this.setTextColor(lb_costNum1, keys >= LEFT ? ENOUGH : SHORT);
    this.setTextColor(lb_costNum2, keys >= RIGHT ? ENOUGH : SHORT);
  }

  /** Waits a frame, so that the layout has resized the area around the wheel. */
  private delayResize(): void {
    time.setTimeout(() => this._onResize(), this, 0, this._disposeArr);
  }

  private _onResize(): void {
    const { nd_center, nd_zhuanPan } = this.view;
    // Shrinks the wheel to fit but never enlarges it: a height of 760 gives 760 / 950 = 0.8, and a
    // height of 1100 gives 1.
    nd_zhuanPan.setScale(Math.min(nd_center.height / FULL_HEIGHT, 1));
  }

  // ---- actions ------------------------------------------------------------------------------------------------------

  private doDraw(count: number): void {
    // Covers the time from the start of the spin to the prize display. Before that, while the
    // request is under way, `unlessPending` is the guard.
    if (this._isTween) return;
    if (ItemManager.getInstance().hasEnough(KEY, count, true))
      unlessPending(this, () => this.wheel.reqLuckyZhuanPanDraw(count));
    else this.onBtnLuckyLiBao();
  }

  /**
   * One spin stands for the whole draw and stops at the last slot won. If five draws win slots 2,
   * 7, 2, 4 and 1, the wheel turns to 1, and `zhuanPanTweenEnd` then lights 2, 4 and 7 as well.
   * Without a won slot there is nothing to turn to.
   */
  private luckyZhuanPanDrawSuccess(): void {
    const slot = this.wheel.zhuanPanSubActivityData?.zhuanPanAwardIndexs.at(-1);
    if (slot === undefined) return;
    for (const item of this.slots) item.hideRewardSelected();
    // The old position is kept as the start of the animation, since `slot` takes the new one
    // before the spin runs.
    const from = this.slot;
    this.slot = slot;
    // When the animation is skipped, highlights and prizes come at once, without `PAUSE`. The
    // buttons are not locked, so `delayShowReward` is not needed to unlock them.
    if (this.view.tog_skipAnima.get(Toggle)?.checked) {
      this.spin.jumpTo(slot);
      this.zhuanPanTweenEnd();
      this.wheel.doShowGetRewards();
      return;
    }
    this.setZhuanPanTweenState(true);
    this.spin.run(from, slot, () => {
      this.zhuanPanTweenEnd();
      // The buttons stay locked during this pause too, because the unlocking is left to
      // `delayShowReward`.
      this.scheduleOnceExtend(() => this.delayShowReward(), PAUSE);
    });
  }

  /** During a spin the buttons are hidden and taps are blocked. */
  private setZhuanPanTweenState(on: boolean): void {
    this._isTween = on;
    const { nd_noClickMask, btn_draw1, btn_draw2, btn_close } = this.view;
    nd_noClickMask.active = on;
    for (const button of [btn_draw1, btn_draw2, btn_close]) button.active = !on;
  }

  private zhuanPanTweenEnd(): void {
    const draw = this.wheel.zhuanPanSubActivityData;
    this.slots.forEach((slot, i) => {
      if (draw?.isZhuanPanDraw(i)) slot.updateViewForSelect();
    });
    // Redrawn only after the stop. A grand prize resets the guarantee progress, so an earlier
    // update would give the result away while the wheel still turns.
    this.updateViewForZhuanPanCenter();
  }

  private delayShowReward(): void {
    playSound('wheel_stop');
    this.wheel.doShowGetRewards();
    this.setZhuanPanTweenState(false);
  }

  private onBtnRule(): void {
    const lines = [
      `1.活动期间，玩家<color=#159535>每${SysJson.int(GUARANTEE_ROW, 0)}抽必中大奖</color>，抽到大奖后会清空保底进度。`,
      '2.活动结束后幸运钥匙会保留，累抽次数和奖励每期重置。',
      '3.各奖品的抽中概率如下:',
    ];
    const txt = lines.map((line) => Language.getStrByStr(line)).join('\n');
    // The rule panel gets the same prize rows that fill the wheel, as the source of the odds it
    // lists.
    ui.open({ panel: 'PrefabTip_RuleOdds', data: { txt, dropWeight: this.wheel.luckyZhuanPanRewards } });
  }

  private onBtnLuckyLiBao(): void {
    ui.open('PrefabUI_LuckyZhuanPanLiBaoShopPanel');
  }

  private onBtnClose(): void {
    if (!this._isTween) this.closeSelf();
  }
}
