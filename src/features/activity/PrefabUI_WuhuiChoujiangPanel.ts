/*
 * Runs the balloon draw. A tap records the item counts and sends the request; the reply yields the
 * rewards gained and starts the burst. A normal burst ends in the reward pop-up, while one that
 * finds the premium box bursts the remaining balloons, opens the big award panel and then moves to
 * the next floor behind a mask. `isTween` is set for this whole sequence, and both endings must
 * clear it, or the panel stays locked.
 */
import { bindView, type Node, tween, tweens } from '#engine';
import { claim } from '#features/common/claim';
import { ItemManager } from '#shell/data/ItemManager';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { RotaComp2D } from '#ui/motion/RotaComp2D';
import { ui } from '#ui/panels/ui';
import { showReward } from '#ui/tips/showReward';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_WuhuiChoujiangPanel } from '#views';
import { ESubActivityType } from './ActivityConst.ts';
import { ActivityManager } from './ActivityManager.ts';
import { ActivitySubEntrance } from './ActivitySubEntrance.ts';
import { PrefabUI_WuhuiChoujiangItem } from './PrefabUI_WuhuiChoujiangItem.ts';
import { PrefabUI_WuhuiProgressComponent } from './PrefabUI_WuhuiProgressComponent.ts';
import { EBalloon, type SubActivityDanceDrawInfo } from './SubActivityDanceDrawInfo.ts';
import { SubActivityPanel } from './SubActivityPanel.ts';
import type { SubActivityProgressRwdInfo } from './SubActivityProgressRwdInfo.ts';

const { li_bao_shop, zhan_ling, progress_reward } = ESubActivityType;
/**
 * Colours of the ticket count when it covers the cost of a draw and when it does not.
 */
const [ENOUGH, SHORT] = [0x62f926, 0xffffff];
/** Height that the balloon field needs at full scale. */
const FIELD = 723;
/** Size of the transition mask's hole when it uncovers the whole screen. */
const OPEN = { width: 3048, height: 3240 };

/** The ball's draw: each ticket bursts a balloon, until the premium box leads to the next floor. */
export class PrefabUI_WuhuiChoujiangPanel extends SubActivityPanel<SubActivityDanceDrawInfo> {
  private view!: auto_PrefabUI_WuhuiChoujiangPanel;
  /**
   * Cells in node order. The info numbers them from 1, so index `i` stands for number `i + 1`.
   */
  private cells: readonly Node[] = [];
  /** True while a burst is animated: other balloons ignore taps, and the panel cannot be closed. */
  private isTween = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.cells = this.view.nd_zone.children;
  }

  protected override get timeLabel(): Node {
    return this.view.lb_time;
  }

  protected override onShow(): void {
    const { nd_boxContent, nd_mid, nd_mask, btn_boxBig, btn_rule, nd_libao, nd_shouce } = this.view;
    // `onUIDisable` stops the animations whose callbacks would have cleared the flag, so a
    // reopened panel has to clear it itself.
    this.isTween = false;
    nd_mask.active = false;
    this.refreshView();
    this.refreshProgress();
    this.cells.forEach((cell, i) => {
      this.onTapEvent(cell, () => this.onTapItem(cell, i + 1));
    });
    nd_boxContent.get(PrefabUI_WuhuiProgressComponent)?.refresh(this.progress ?? null);
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, () => this.refreshCost());
    this.initEvent(GameEvent.EVENT_ACTIVITY_PROGRESS_CHANGE, () => this.refreshProgress());
    this.onTapEvent(btn_boxBig, () => this.onBtnBigBox());
    this.onTapEvent(btn_rule, () => ui.open('PrefabUI_WuhuiRulePanel'));
    for (const entry of [nd_libao, nd_shouce])
      this.onTapEvent(entry, () => entry.get(ActivitySubEntrance)?.onTapSelf());
    // Put into `_disposeArr` because this listener is registered directly on the node and not
    // through `initEvent`.
    this._disposeArr.push({ dispose: nd_mid.on('size', () => this.fit(), this) });
    // The listener reports only later size changes, so the first fit is done by hand.
    this.fit();
  }

  protected override onUIClose(): boolean {
    return !this.isTween;
  }

  protected override onUIDisable(): void {
    this.unscheduleAll();
    // Ends a floor change in progress, so its callbacks do not redraw a disabled panel.
    tweens.stopTarget(this.view.nd_mask);
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private refreshView(): void {
    const { view, info } = this;
    view.nd_effect.active = false;
    this.setText(view.lb_level, Language.getStrByStr('第{num}层', { num: info.floors }));
    for (const [entry, kind] of [
      [view.nd_libao, li_bao_shop],
      [view.nd_shouce, zhan_ling],
    ] as const) {
      const part = this.partOf(kind);
      // An entry whose sub-activity is absent is left as it is.
      if (part) entry.get(ActivitySubEntrance)?.refresh(part);
    }
    this.refreshSuperBox();
    this.refreshCost();
    this.cells.forEach((cell, i) => {
      cell.get(PrefabUI_WuhuiChoujiangItem)?.refresh(info.getItemState(i + 1));
    });
  }

  private refreshSuperBox(): void {
    const { nd_bigBoxGroup, lb_bigBoxDesc, nd_box, red_boxMask, red_boxBig } = this.view;
    const { nextSuperConfig: next, maxFloors } = this.info;
    nd_bigBoxGroup.active = next !== undefined;
    // Counts the floors already passed: with `maxFloors` 4 and a box at level 10 the text shows
    // 3/10.
    const num = `${maxFloors - 1}/${next?.lv}`;
    this.setText(lb_bigBoxDesc, Language.getStrByStr('通过{num}层，可领取', { num }));
    const isClaimable = this.info.isCanGetBigBox();
    for (const mark of [red_boxMask, red_boxBig]) mark.active = isClaimable;
    const wobble = nd_box.get(RotaComp2D);
    if (isClaimable) wobble?.play();
    else wobble?.stop();
  }

  private refreshCost(): void {
    const { ItemIconCost, ItemIconCost2, lb_voucher } = this.view;
    const { costItemId: id, c } = this.info;
    // One ticket is assumed when the configuration gives no cost; `onTapItem` uses the same
    // default, so the shown and the checked cost agree.
    const [held, need] = [ItemManager.getInstance().getNum(id), c?.needNum ?? 1];
    for (const icon of [ItemIconCost, ItemIconCost2]) icon.get(ItemComponent)?.show({ id });
    this.setText(lb_voucher, `${held}/${need}`);
    this.setTextColor(lb_voucher, held >= need ? ENOUGH : SHORT);
  }

  private refreshProgress(): void {
    this.setText(this.view.lb_progressNum, this.progress?.curProgressVal ?? 0);
  }

  private fit(): void {
    const { nd_mid, nd_zone, img_zoneBg, nd_effect } = this.view;
    // Shrinks the field in a low layout but never enlarges it: a height of 361.5 gives 0.5, and
    // one of 1000 gives 1. The effect node gets the same scale so that it matches the balloons.
    const scale = Math.min(nd_mid.height / FIELD, 1);
    for (const node of [nd_zone, img_zoneBg, nd_effect]) node.setScale(scale);
  }

  private partOf(kind: ESubActivityType) {
    return ActivityManager.getInstance().getSubInfoByIdAndType(this.info.mainActivityId, kind);
  }

  private get progress() {
    return this.partOf(progress_reward) as SubActivityProgressRwdInfo | undefined;
  }

  // ---- taps --------------------------------------------------------------------------------------------------------

  private onTapItem(cell: Node, number: number): void {
    const { info } = this;
    // Only whole balloons can be drawn, and none while a burst is animated.
    if (this.isTween || info.getItemState(number) !== EBalloon.whole) return;
    const items = ItemManager.getInstance();
    if (!items.hasEnough(info.costItemId, info.c?.needNum ?? 1, true)) return;
    unlessPending(items, () => {
      // The counts must be recorded before the request, because the reply handler works out the
      // gain from these records.
      items.recordsCurNum();
      info.reqDanceDraw(number, (isNewFloor) => {
        // Read now, because a chest can be claimed during the animation.
        const rewards = items.doShowGetRewardByRecords(false, false);
        // Only the cost and the big box are redrawn now. A full `refreshView` would put the cells
        // in their new state before the animation has shown it.
        this.refreshCost();
        this.refreshSuperBox();
        this.doItemOpen(cell, isNewFloor, rewards);
      });
    });
  }

  private onBtnBigBox(): void {
    const { info } = this;
    const target = this.view.btn_boxBig;
    if (info.isCanGetBigBox()) {
      // A claimable box is claimed; otherwise a tap only previews the next grand prize, if there
      // is one.
      claim((done) =>
        info.reqSingReward(() => {
          done();
          this.refreshSuperBox();
        }),
      );
    } else if (info.nextSuperConfig) {
      ui.open({ panel: 'PrefabTip_BoxRewards', data: { target, items: info.nextSuperConfig.grandPrize } });
    }
  }

  // ---- a burst, from the reply to the reward pop-up -----------------------------------------------------------------

  private doItemOpen(cell: Node, isNewFloor: boolean, rewards: RewardEntry[]): void {
    const { nd_effect, nd_mid, sp_normal, sp_super, img_xie } = this.view;
    const { x, y } = cell.toWorld();
    // The effect node is placed in `nd_mid`, so the cell's position is converted from world
    // coordinates.
    const position = nd_mid.toLocal(x, y);
    const balloon = cell.get(PrefabUI_WuhuiChoujiangItem);
    // Cleared in `showGain` after a normal burst, or at the end of `goNext` after a premium one.
    this.isTween = true;
    nd_effect.active = true;
    nd_effect.setPosition(position.x, position.y);
    for (const node of [sp_normal, sp_super, img_xie]) node.active = false;
    if (isNewFloor) balloon?.doOpenActionSuper(sp_super, img_xie, () => this.burstRest(rewards));
    else balloon?.doOpenActionNormal(sp_normal, () => this.showGain(rewards));
  }

  private showGain(rewards: RewardEntry[]): void {
    const done = (): void => {
      this.isTween = false;
      this.refreshView();
    };
    // With nothing to show, `done` has to run directly, as there is no pop-up to call it and the
    // panel would stay locked.
    if (rewards.length > 0) showReward(rewards, done);
    else done();
  }

  private burstRest(rewards: RewardEntry[]): void {
    // The filter also does the bursting: `doOpenActionNormal2` bursts a whole balloon and returns
    // true, so `rest` holds the cells that have just burst. The tapped cell is already in the
    // burst state and is left out.
    const rest = this.cells.filter((cell) => cell.get(PrefabUI_WuhuiChoujiangItem)?.doOpenActionNormal2());
    // Runs when the player taps the button of the big award panel, so the floor changes only after
    // that.
    const cb = (): void => this.scheduleOnce(() => this.goNext(), 0.2);
    // Checks again every 0.2 s until the reward pop-up is gone.
    const open = (): void => {
      // The reward of a chest would show through.
      if (ui.hasOpen('PrefabTip_ShowReward')) this.scheduleOnce(open, 0.2);
      else ui.open({ panel: 'PrefabUI_WuhuiBigAwardPanel', data: { rewards, cb } });
    };
    // Waits the 0.4 s that a burst takes, or hardly at all when no other balloon was left.
    this.scheduleOnce(open, rest.length > 0 ? 0.4 : 0.05);
  }

  /** Draws the next floor behind a mask that closes on the centre and opens again. */
  private goNext(): void {
    const { nd_mask } = this.view;
    nd_mask.active = true;
    // The tween starts from the current size, and an interrupted run may have left the mask partly
    // closed.
    nd_mask.setSize(OPEN.width, OPEN.height);
    // The hole closes in 1.2 s, stays shut for 0.8 s and opens in 0.4 s. The redraw comes at the
    // moment of closing, so the change of floor is hidden; the lock is released after 2.4 s in
    // all.
    tween(nd_mask)
      .to(1.2, { width: 0, height: 0 })
      .call(() => this.refreshView())
      .delay(0.8)
      .to(0.4, OPEN)
      .call(() => {
        nd_mask.active = false;
        this.isTween = false;
      })
      .start();
  }
}
