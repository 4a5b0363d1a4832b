/*
 * Draws the talents as a scrolling list and lets the player open a bubble on one of them and buy
 * it there. Talents come from TrainManager in learning order while rows count from the top, so
 * `rowOf` translates between the two. A tap on a row reaches `showInfo`, which stores the talent
 * in `chosen`; `onUpgrade` reads it from there to send the request, and `hideInfo` clears it. Two
 * tips point to a special talent that is ready but scrolled out of view. Shortly after opening,
 * `checkGuide` may lead the player through the same bubble and button.
 */
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { EGuideStep, GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, List, tween, tweens } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_TrainPanel } from '#views';
import { PrefabUI_TrainItem } from './PrefabUI_TrainItem.ts';
import type { TrainInfo } from './TrainInfo.ts';
import { TrainManager } from './TrainManager.ts';

/** Height of the counters, below which the tree begins. */
const HEAD = 110;
/** Rows visible above the talent to which the list scrolls. */
const AHEAD = 2;
/** Seconds after opening during which taps are ignored. */
const TAP_GUARD = 0.3;
/** Position of the bubble: above its talent, or below it when the talent's y is greater than `top`. */
const BUBBLE = { left: -100, right: 120, top: 350, distance: 215 };

/** The talent tree of the training camp, with the first talent at the bottom. */
export class PrefabUI_TrainPanel extends UIBase {
  private view!: auto_PrefabUI_TrainPanel;
  /** The talent whose bubble is open. */
  private chosen: { item: PrefabUI_TrainItem; info: TrainInfo; isNormal: boolean } | null = null;

  protected override onUILoad(): void {
    // The view has to be bound first, because the `list` getter reads it.
    this.view = bindView(this.node);
    this.list.render = (row, index) => {
      const info = this.infos[this.rowOf(index)];
      const item = row.get(PrefabUI_TrainItem);
      if (!info || !item) return;
      item.onChoose = (chosen, isNormal) => this.showInfo(chosen, isNormal);
      // The last argument marks the ends of the tree: 1 for the top row, which holds the last
      // talent, -1 for the bottom row, which holds the first, and 0 in between.
      item.refreshView(info, index === 0 ? 1 : index === this.infos.length - 1 ? -1 : 0);
    };
  }

  override onUIOpen(): void {
    const { view } = this;
    this.hideInfo();
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, this.refreshView);
    this.initEvent(GameEvent.EVENT_TRAIN_SHOWTIP, this.showTipUpgrade);
    this.initEvent(GameEvent.EVENT_TRAIN_HIDETIP, this.hideTipUpgrade);
    this.onTapEvent(view.nd_info_back, this.hideInfo);
    this.onTapEvent(view.btn_InfoUpgrade, this.onUpgrade);
    for (const tip of [view.tips_upgrade, view.tips_upgrade2]) this.onTapEvent(tip, this.goSpecialUpgrade);
    this.refreshView();
    // With no talent learned this is -1, which the next line raises to 0, so a new player starts
    // at the bottom of the tree.
    const newest = this.infos.findLastIndex((info) => info.isActiveNormal());
    this.scrollToTalent(Math.max(0, newest), 0);
    // `refreshView` has already set the tips, but before the scroll; they depend on the visible
    // rows and must be worked out again.
    this.refreshTipUpgrade();
    view.nd_touchIgnore.active = true;
    const listen = (): void => {
      view.nd_touchIgnore.active = false;
      this.checkGuide();
    };
    time.setTimeout(listen, this, TAP_GUARD, this._disposeArr);
  }

  private get list(): List {
    return this.view.list.get(List) as List;
  }

  private get infos(): readonly TrainInfo[] {
    return TrainManager.getInstance().infos;
  }

  /** Converts between row indices (from the top) and talent indices (from the bottom). */
  private rowOf(index: number): number {
    // The formula is its own inverse, so it serves both directions: with 40 talents, talent 0 is
    // row 39, and row 39 is talent 0.
    return this.infos.length - 1 - index;
  }

  private scrollToTalent(index: number, seconds: number): void {
    // With 40 talents, talent 10 is row 29, so the list scrolls to row 27 and two later talents
    // stay in view above it.
    this.list.scrollTo(this.rowOf(index) - AHEAD, seconds, HEAD);
  }

  private refreshView(): void {
    this.list.count = this.infos.length;
    this.refreshTipUpgrade();
  }

  // ---- off-screen special talent ------------------------------------------------------------------------------------

  /** Sets the tips from the visible rows. While the list scrolls, the rows update them through events. */
  private refreshTipUpgrade(): void {
    // This check also protects the search below: with no ready talent it would give -1, which
    // `rowOf` turns into a row past the end, and the lower tip would appear.
    if (!TrainManager.getInstance().isCanUpgradeSpecial) {
      this.hideTipUpgrade();
      return;
    }
    const row = this.rowOf(this.infos.findLastIndex((info) => info.isReadySpecial()));
    const rows = this.list.visible.map(({ index }) => index);
    // Higher row numbers lie further down. With rows 10 to 16 visible, row 20 gives side 1 and row
    // 5 gives side 2. With no visible rows both comparisons fall back to `row` itself, so neither
    // holds and the tips are hidden.
    if (row > (rows.at(-1) ?? row)) this.showTipUpgrade(1);
    else if (row < (rows[0] ?? row)) this.showTipUpgrade(2);
    else this.hideTipUpgrade();
  }

  /** `side`: 1 when the talent is below the visible rows, 2 when it is above them. */
  private showTipUpgrade(side: 1 | 2): void {
    this.view.tips_upgrade.active = side === 1;
    this.view.tips_upgrade2.active = side === 2;
  }

  private hideTipUpgrade(): void {
    for (const tip of [this.view.tips_upgrade, this.view.tips_upgrade2]) tip.active = false;
  }

  private goSpecialUpgrade(): void {
    this.scrollToTalent(
      this.infos.findLastIndex((info) => info.isReadySpecial()),
      0.5,
    );
  }

  // ---- the bubble --------------------------------------------------------------------------------------------------

  private showInfo(item: PrefabUI_TrainItem, isNormal: boolean): void {
    const { info } = item;
    const { view } = this;
    const row = isNormal ? info?.normalConfig : info?.specialConfig;
    // A node without a special talent has no row for it, so no bubble opens.
    if (!info || !row) return;
    this.chosen = { item, info, isNormal };
    view.nd_info.active = true;
    const { x, y } = item.talent(isNormal).toWorld();
    const place = view.nd_info.toLocal(x, y);
    // The bubble moves towards the side with room: at y 400 it is placed below, at 185, and at y
    // 100 above, at 315.
    const side = place.y > BUBBLE.top ? -1 : 1;
    view.tip_info.setPosition(place.x > 0 ? BUBBLE.right : BUBBLE.left, place.y + side * BUBBLE.distance);
    // A second talent can be tapped within the 0.2 seconds of the animation; the running tween is
    // stopped so that two of them don't set the scale at once.
    tweens.stopTarget(view.tip_info);
    tween(view.tip_info.setScale(0.5)).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
    this.setText(view.lb_infoName, Language.getStrByStr(row.name));
    this.setText(view.lb_infoDesc, Language.getStrByStr(row.desc));
    this.drawTalentState(info, isNormal, row.cost);
  }

  /** Shows the talent as learned, purchasable or locked. */
  private drawTalentState(info: TrainInfo, isNormal: boolean, cost: number): void {
    const { view } = this;
    const { nornalCostId, specialCostId } = TrainManager.getInstance();
    const isActive = isNormal ? info.isActiveNormal() : info.isActiveSpecial();
    const isNext = isNormal ? info.isCanActiveNormal() : info.isCanActiveSpecial();
    const hasLevel = isNormal ? info.hasEnoughNormalLevel() : info.hasEnoughSpecialLevel();
    const canPay = isNormal ? info.hasEnoughNormal() : info.hasEnoughSpecial();
    // Exactly one of these three is active. With 4 talents of a chain learned, talent 4 is done,
    // talent 5 has the upgrade button if the player's level suffices, and talent 6 is grey. Being
    // short of currency changes only the cost label; `onUpgrade` checks it again on the tap.
    view.nd_infoDone.active = isActive;
    view.btn_InfoUpgrade.active = !isActive && isNext;
    view.btn_infoGray.active = !isActive && !isNext;
    view.btn_InfoUpgrade
      .find('ItemIcon')
      ?.get(ItemComponent)
      ?.show({ id: isNormal ? nornalCostId : specialCostId });
    for (const label of [view.lb_infoCostNum, view.lb_infoCostNumRed]) this.setText(label, `x${cost}`);
    view.lb_infoCostNum.active = canPay;
    view.lb_infoCostNumRed.active = !canPay;
    // A talent that is grey although the level is high enough is waiting for an earlier one in its
    // chain.
    this.setText(view.lb_wjh, Language.getStrByStr(hasLevel ? '待激活' : '等级不足'));
  }

  private hideInfo(): void {
    this.view.nd_info.active = false;
    this.chosen = null;
  }

  private onUpgrade(): void {
    const { chosen } = this;
    if (!chosen) return;
    const { item, info, isNormal } = chosen;
    if (!(isNormal ? info.hasEnoughNormal(true) : info.hasEnoughSpecial(true))) return;
    const learned = (): void => {
      const guide = GuideManager.getInstance();
      // This comes before the check of the node, so the tutorial advances even if the panel was
      // closed while the request was under way. Only a special talent completes the step.
      if (!isNormal && guide.guideStep === EGuideStep.GuideTrainUpgrade) guide.reqNextStep();
      if (!this.node.activeInTree) return;
      this.hideInfo();
      item.showUpgrade(isNormal, () => this.refreshView());
    };
    // The request does not name the talent, so a second one would buy the next.
    unlessPending(this, () => TrainManager.getInstance().reqTrainingUp(isNormal ? 1 : 2, learned));
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private checkGuide(): void {
    const { maxStage, maxLvl } = LevelManager.getInstance().level_normal;
    const { UnlockTrainStage } = GuideConst;
    const isPast = maxStage > UnlockTrainStage || (maxStage === UnlockTrainStage && maxLvl > 1);
    const guide = GuideManager.getInstance();
    if (guide.guideStep !== EGuideStep.GuideTrainUpgrade || !isPast) return;
    const first = this.infos.findIndex((info) => info.specialConfig?.id === 1);
    // If no node has that special talent, `first` is -1, the lookup gives undefined, and the step
    // is skipped as well.
    if (!this.infos[first]?.isReadySpecial()) {
      // Already learned or unaffordable: skip the step, or the tutorial would keep sending the player here.
      guide.reqNextStep();
      return;
    }
    // The scroll takes no time, so that the row is in place when it is looked up on the next line.
    this.scrollToTalent(first, 0);
    const item = this.list.rowAt(this.rowOf(first))?.get(PrefabUI_TrainItem);
    // The tutorial step stays as it is here, so the next opening of the panel tries again.
    if (!item) return;
    AnalyseUtil.doNewPlayerAnalytics(6200);
    mustTap({ target: item.talent(false), scale: 1.2, compFunc: () => this.doGuideUpgrade(item) });
  }

  private doGuideUpgrade(item: PrefabUI_TrainItem): void {
    const { btn_InfoUpgrade } = this.view;
    // The bubble must open before the tap is demanded: it sets `chosen`, without which `onUpgrade`
    // returns at once, and it shows the button.
    this.showInfo(item, false);
    AnalyseUtil.doNewPlayerAnalytics(6300);
    mustTap({ target: btn_InfoUpgrade, touchEffctNode: btn_InfoUpgrade, compFunc: () => this.onUpgrade() });
  }
}
