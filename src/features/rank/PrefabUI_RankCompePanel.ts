/*
 * Draws the ranked ladder, the player's own position and a countdown, and starts matches.
 * refreshView redraws everything and restarts the countdown, while the match and item events
 * refresh only the reward badge, the attempts and the enter button. Time runs in two stages, to
 * the end of the round and then to the end of its settlement; onTimeUp redraws after the first and
 * closes the panel after the second. Scheduled calls and the countdown belong to the open panel
 * and end in doUIclose.
 */
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, RichText } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ESystem_ID } from '#shell/data/SystemConst';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { unlessPending } from '#shell/net/unlessPending';
import { ERankZone, rankedWeek } from '#shell/rules/rankedWeek';
import { RankedJson } from '#shell/tables/RankedJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { Utility } from '#shell/util/Utility';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_RankCompePanel } from '#views';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { RankLadder } from './RankLadder.ts';

/** Seconds after opening until the ladder scrolls to the player, and until the week log is checked. */
const [SCROLL, WEEK_LOG] = [0.1, 0.8];
/** Pages of the rules. */
const [SEASON, BOSS, TIERS] = [1, 2, 3];

/**
 * rest stays inside the outline but outside the color tag, so it keeps the label's own color.
 */
const outlined = (color: string, text: string, rest = ''): string =>
  `<outline color=#000000  width=3><color=${color}>${text}</color>${rest}</outline>`;

/** The main screen of the ranked season: the ladder of the player's group, and the button that starts a match. */
export class PrefabUI_RankCompePanel extends UIBase {
  private view!: auto_PrefabUI_RankCompePanel;
  private ladder!: RankLadder;
  private countdown: Countdown | null = null;

  private get season() {
    return RankCompetionManager.getInstance();
  }

  private get isRoundOver(): boolean {
    return ServeTimeUtils.Instance.isOver(this.season.getRoundEndTime());
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    // Created once per load, while its content is rebuilt by refreshLadder and cleared on closing.
    // The callback reports where the player's entry is relative to the visible part.
    this.ladder = new RankLadder(this, this.view, (isVisible, isBelow) => this.refreshBtnGoHero(isVisible, isBelow));
  }

  override onUIOpen(): void {
    const { view, season } = this;
    // Treats the player as visible, which hides both jump buttons until the ladder reports.
    this.refreshBtnGoHero(true, false);
    this.refreshView();
    this.onTapEvent(view.btn_enter, () => this.onBtnEnter());
    this.onTapEvent(view.btn_reward, () => ui.open('PrefabUI_RankCompeRewardPanel'));
    this.onTapEvent(view.btn_rule, () => this.showRules(SEASON));
    this.onTapEvent(view.icon_boss, () => this.showRules(BOSS));
    this.onTapEvent(view.btn_rule2, () => this.showRules(TIERS));
    this.onTapEvent(view.btn_goHero1, () => this.ladder.goMyPos());
    this.onTapEvent(view.btn_goHero2, () => this.ladder.goMyPos());
    this.initEvent(GameEvent.EVENT_REFRESH_MYRANKMATCH, () => this.refreshMyData());
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, () => this.refreshMyData());
    this.scheduleOnce(() => season.checkShowWeekLog(), WEEK_LOG);
    season.setAdRedByNewDay();
    this.checkShowFinger();
  }

  protected override doUIclose(): void {
    // Drops a pending scroll, week log check or delayed close, so none of them runs after the
    // panel is closed.
    this.unscheduleAll();
    this.countdown?.dispose();
    this.ladder.clear();
  }

  private refreshView(): void {
    const { view, season } = this;
    this.setText(view.lb_rankLvName, RankCompetionUtil.getRankName(season.rankLv, season.season));
    this.refreshMyData();
    this.refreshLadder();
    this.refreshMyRankIndex();
    this.countDown();
  }

  private get row() {
    return RankedJson.getConfigBySeasonLv(this.season.rankLv, this.season.season);
  }

  /** The top tier has no promotion zone, so its first terrace holds the players who keep their tier. */
  private refreshLadder(): void {
    const { view, season } = this;
    // A missing row gives undefined, which is not 0, so it is drawn like a tier with all three
    // zones.
    const isTop = this.row?.upRank.length === 0;
    const zones = isTop ? [ERankZone.keep, ERankZone.down] : [ERankZone.up, ERankZone.keep, ERankZone.down];
    // The position in this array decides the terrace. For the top tier, keep moves to the first
    // place and down to the second, and the third stays without a list.
    this.ladder.build(zones.map((zone) => season.getListMatchUserByType(zone)));
    view.nd_up.active = !isTop;
    // Has to be read after build, because nothing in this class sets nd_zone3.
    view.nd_down.active = !isTop && view.nd_zone3.active;
    view.nd_upDown.active = isTop;
    // Scheduled on every full refresh, so the ladder also jumps back to the player when the round
    // ends.
    this.scheduleOnce(() => this.ladder.goMyPos(), SCROLL);
  }

  private refreshMyRankIndex(): void {
    const { view } = this;
    const { rankIndex } = this.season;
    const zone = rankedWeek.zoneOf(this.row, rankIndex);
    this.setText(view.lb_myRankIndex, rankIndex);
    view.img_myIndexUp.active = zone === ERankZone.up;
    view.img_myIndexDown.active = zone === ERankZone.down;
    view.lb_baoji.active = zone === ERankZone.keep;
    // The state label is hidden in the keep zone, so the text set below needs to tell only
    // promotion from demotion.
    view.lb_myRankIndexState.active = zone !== ERankZone.keep;
    this.setText(view.lb_myRankIndexState, Language.getStrByStr(zone === ERankZone.up ? '晋级' : '降级'));
  }

  /**
   * At most one button shows: the second when the player's entry is below the visible part, the
   * first when it is out of sight otherwise, and neither while it is visible.
   */
  private refreshBtnGoHero(isVisible: boolean, isBelow: boolean): void {
    this.view.btn_goHero1.active = !isVisible && !isBelow;
    this.view.btn_goHero2.active = !isVisible && isBelow;
  }

  // ---- time --------------------------------------------------------------------------------------------------------

  /**
   * Counts down to the end of the round and then to its settlement. After a season's last round the final ladder is
   * shown without a countdown.
   */
  private countDown(): void {
    const { season } = this;
    const component = this.view.rt_leftTime.get(RichText) as RichText;
    // refreshView can come here while a countdown exists, so the old one is disposed first to keep
    // two from writing to the same label.
    this.countdown?.dispose();
    this.countdown = null;
    if (ServeTimeUtils.Instance.isOver(season.getRoundTruceTime())) {
      component.text = this.timeText(0);
      return;
    }
    // The extra 1 puts the end past the boundary. With a round end of 1000 the countdown runs to
    // 1001, so onTimeUp finds the round over and the refresh targets the settlement instead of the
    // same end again.
    const endTime = (this.isRoundOver ? season.getRoundTruceTime() : season.getRoundEndTime()) + 1;
    const textFlowKey = (left: number): string => this.timeText(left);
    this.countdown = new Countdown({ component, endTime, textFlowKey, complete: () => this.onTimeUp() });
  }

  private timeText(left: number): string {
    // During the settlement the remaining time is ignored and a fixed text is shown, although the
    // countdown keeps running underneath.
    if (this.isRoundOver) return outlined('#ffffff', Language.getStrByStr('结算中'));
    return outlined('#00ff00', time.commonLeftTimeFromat(left), Language.getStrByStr('后结算'));
  }

  private onTimeUp(): void {
    const { season } = this;
    // The settlement is still ahead, so it was the round that just ended. The refresh starts the
    // second countdown and grays the enter button.
    if (!ServeTimeUtils.Instance.isOver(season.getRoundTruceTime())) {
      this.refreshView();
      return;
    }
    // After the last round there is no next start to announce, so the panel closes without a
    // toast.
    if (!season.isLastRound()) {
      const left = time.countdown(season.getNextRoundStartTime(), 'hh:mm');
      toast('休战中，下轮{time}后开启', { time: left });
    }
    // Closing disposes the countdown whose complete callback is running right now, so it is left
    // to the scheduler.
    this.scheduleOnce(() => this.closeSelf());
  }

  // ---- starting a match ---------------------------------------------------------------------------------------------

  private refreshMyData(): void {
    const { view, season } = this;
    const free = season.getFreeTimes();
    view.red_reward.active = season.isRankRewardRed();
    // Free attempts come first; the voucher cost takes their place once none are left.
    view.nd_times.active = free > 0;
    view.nd_cost.active = free === 0;
    this.setText(view.lb_times, free);
    this.setText(view.lb_cost, ItemManager.getInstance().getNum(EItemID.RankVoucher));
    // onBtnEnter checks the round itself as well, and answers a tap after its end with a toast.
    Utility.setNodeGray(view.btn_enter, this.isRoundOver);
  }

  private checkShowFinger(): void {
    const isNew = GuideManager.getInstance().isNeedShowRankConpeFinger();
    const hasPlayed = this.season.getEnterCount() > 0;
    this.view.nd_finger.active = isNew && !hasPlayed;
    // A player who has already entered a match needs no pointer, so the guide step is reported as
    // done without showing it.
    if (isNew && hasPlayed) GuideManager.getInstance().reqRankCompeFinger();
  }

  private onBtnEnter(): void {
    if (this.isRoundOver) {
      toast('每周结算中, 周一上午6:00开启。');
      return;
    }
    // Vouchers matter only without free attempts. This is just a check; nothing is deducted here.
    const isFree = this.season.getFreeTimes() > 0;
    if (!isFree && !ItemManager.getInstance().hasEnough(EItemID.RankVoucher, 1, true)) return;
    this.view.nd_finger.active = false;
    // Tapping the button is what the finger asks for, so the step is reported even before the
    // request to enter has succeeded.
    if (GuideManager.getInstance().isNeedShowRankConpeFinger()) GuideManager.getInstance().reqRankCompeFinger();
    const levels = LevelManager.getInstance();
    // The level is entered only from the callback of the request, after all panels are closed. If
    // the request does not call back, this panel stays open.
    unlessPending(this, () =>
      levels.level_rank.reqEnterGame(() => {
        ui.closeAllUI();
        levels.gotoLevelRank(true, true);
      }),
    );
  }

  private showRules(index: number): void {
    const { season: spId } = this.season;
    ui.open({ panel: 'PrefabTip_RulePic', data: { systemId: ESystem_ID.RankCompetion, spId, index } });
  }
}
