/*
 * Exchanges vouchers, or a watched ad, for beasts and shards. The summon taps end in a request to
 * the beast manager, whose callback shows the rewards, while item and summon events redraw the
 * counters. Item counts are recorded before a request goes out, because the reward display works
 * from those records. In the tutorial the forced tap takes the same path as a single summon and
 * also moves the guide to its next step.
 */
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { bindView } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { SUMMONS } from '#shell/rules/beastGrowth';
import { SysJson } from '#shell/tables/SysJson';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_MythicalSummonPanel } from '#views';
import { BeastGuideStep } from './BeastGuideStep.ts';
import { BeastManager } from './BeastManager.ts';

const FIVE = 5;

/** Spends vouchers to summon guardian beasts or their shards. */
export class PrefabUI_MythicalSummonPanel extends UIBase {
  private view!: auto_PrefabUI_MythicalSummonPanel;
  /** True when the tutorial triggered the summon. */
  private isGuide = false;
  /**
   * True once the player has left by the close button, as opposed to the panel being closed from
   * elsewhere.
   */
  private isLeft = false;

  private get beasts(): BeastManager {
    return BeastManager.getInstance();
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { view, beasts } = this;
    // Both flags start afresh, so a tutorial run in an earlier opening does not make a later close
    // emit the guide event.
    this.isGuide = false;
    this.isLeft = false;
    view.nd_odds.active = false;
    this.refreshView();
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, this.refreshView);
    this.initEvent(GameEvent.EVENT_REFRESH_BEASTSUMMON, this.refreshView);
    this.onTapEvent(view.btn_close, this.leave);
    this.onTapEvent(view.btn_one, () => this.summonOnce());
    this.onTapEvent(view.btn_five, this.summonFive);
    this.onTapEvent(view.btn_free, this.watchAd);
    this.onTapEvent(view.btn_odds, this.showOdds);
    this.onTapEvent(view.btn_oddsBack, () => {
      view.nd_odds.active = false;
    });
    if (beasts.isSummonAdRed()) beasts.setAdRedByNewDay();
    // Scheduled instead of called, so the guide looks for its button after this method has
    // returned.
    this.scheduleOnce(() => this.checkGuide());
  }

  private refreshView(): void {
    const { view } = this;
    // Counters that are not set read as 0, which shows the full limits and offers the free gift.
    const { count1 = 0, count2 = 0, miniGift = 0 } = this.beasts.summonInfo;
    // The labels show what is left: a limit of 10 with a count of 3 gives 7.
    this.setText(view.lb_count1, SysJson.int(SUMMONS, 0) - count1);
    this.setText(view.lb_count2, SysJson.int(SUMMONS, 1) - count2);
    view.red_five.active = ItemManager.getInstance().hasEnough(EItemID.SummonVouchers, FIVE);
    view.btn_free.active = miniGift < 1;
  }

  // ---- summons -----------------------------------------------------------------------------------------------------

  private summonOnce(done?: () => void): void {
    this.ask(1, () => {
      // Runs ahead of the reward display, so in the tutorial the next guide step is requested
      // first.
      done?.();
      ItemManager.getInstance().doShowGetRewardByRecords(true);
    });
  }

  private summonFive(): void {
    this.ask(FIVE, () => {
      // Read inside the callback, since the result belongs to the request just answered. Fields
      // the message leaves out become 0.
      const rewards = this.beasts.summonInfo.result.map(({ id = 0, num = 0 }) => ({ id, num }));
      ui.open({ panel: 'PrefabTip_ShowBeastSummon', data: { rewards } });
    });
  }

  private ask(times: 1 | typeof FIVE, show: () => void): void {
    const items = ItemManager.getInstance();
    // The check and the recording both sit inside the guard, so a tap that it holds back leaves
    // the recorded counts alone.
    unlessPending(this, () => {
      if (!items.hasEnough(EItemID.SummonVouchers, times, true)) return;
      items.recordsCurNum();
      // The request takes a kind and not a number: 1 for a single summon, 2 for five.
      this.beasts.reqBeastSummon(times === 1 ? 1 : 2, show);
    });
  }

  private watchAd(): void {
    const items = ItemManager.getInstance();
    // Counts are recorded after the ad, so items that change while it plays are not shown as part
    // of the gift.
    cardHooks.playAdVideo(() => {
      items.recordsCurNum();
      this.beasts.reqDailyGift(() => items.doShowGetRewardByRecords());
    });
  }

  /** Shows the odds of a whole beast and of shards. The table gives them in hundredths of a percent. */
  private showOdds(): void {
    const { view } = this;
    const odds = SysJson.getData(SUMMONS)?.const_arr_arr ?? [];
    const labels = [
      [view.lb_whole0, view.lb_part0],
      [view.lb_whole1, view.lb_part1],
      [view.lb_whole2, view.lb_part2],
    ];
    // An entry of 1250 shows as 12.5%, and a missing one as 0%.
    labels.forEach((row, i) => {
      row.forEach((label, k) => {
        this.setText(label, `${(odds[i]?.[k] ?? 0) / 100}%`);
      });
    });
    view.nd_odds.active = true;
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private leave(): void {
    // Has to be set before closing, because `doUIclose` reads it.
    this.isLeft = true;
    this.closeSelf();
  }

  protected override doUIclose(): void {
    if (this.isGuide && this.isLeft) eventer.emit(GameEvent.EVENT_GUIDE_BEASTHECHENG);
  }

  private checkGuide(): void {
    const { btn_one } = this.view;
    const guide = GuideManager.getInstance();
    const hasVoucher = ItemManager.getInstance().hasEnough(EItemID.SummonVouchers, 1);
    // Without a voucher the forced tap would have nothing to spend, so the guide does not start.
    if (guide.beastGuideStep !== BeastGuideStep.Summon || !hasVoucher) return;
    this.isGuide = true;
    // The step is requested from the summon's callback and not on the tap, so a summon that does
    // not go through leaves the guide where it is.
    const compFunc = (): void => this.summonOnce(() => guide.reqBeastGuideStep(BeastGuideStep.Synthesis));
    mustTap({ target: btn_one, touchEffctNode: btn_one, compFunc });
  }
}
