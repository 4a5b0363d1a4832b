/*
 * Shows the ranking on one tab and the rank rewards on the other, with a countdown shared by both.
 * Opening draws the ranking data at hand and then requests fresh data, whose arrival emits the
 * event that redraws the ranking. The player's own place is drawn apart from the lists on both
 * tabs, and rank 0 means unranked.
 */
import { bindView, Label, List } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';
import { refreshList } from '#ui/lists/refreshList';
import { showCopies } from '#ui/lists/showCopies';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import { PlayerIconAndTitle } from '#ui/widgets/PlayerIconAndTitle';
import { TabComponent } from '#ui/widgets/TabComponent';
import type { auto_PrefabUI_WuhuiRankPanel } from '#views';
import { ActivityUtil } from './ActivityUtil.ts';
import { PrefabUI_SubActivityRankItem } from './PrefabUI_SubActivityRankItem.ts';
import { MEDALS, PrefabUI_SubActivityRankRewardItem } from './PrefabUI_SubActivityRankRewardItem.ts';
import { PrefabUI_SubActivityRankTopItem } from './PrefabUI_SubActivityRankTopItem.ts';
import type { SubActivityRankInfo } from './SubActivityRankInfo.ts';

const [RANKING, REWARDS] = [0, 1];
/** Number of ranks on the podium. */
const PODIUM = 3;

/** An activity's ranking and its rewards. */
export class PrefabUI_SubActivityRankPanel extends UIBase {
  private view!: auto_PrefabUI_WuhuiRankPanel;
  private info!: SubActivityRankInfo;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const tabs = this.view.nd_tabs.get(TabComponent);
    // The tabs exist before `onUIOpen` has stored `info`. A tab event that comes that early is
    // ignored, as there is nothing to draw yet.
    if (tabs) tabs.chooseEvent = (tab) => this.info && this.updateView(tab);
  }

  override onUIOpen({ info }: { info: SubActivityRankInfo }): void {
    // Stored before anything else, because the tab handler, the countdown and both pages read it.
    this.info = info;
    const refreshed = GameEvent.EVENT_UPDATE_ACTIVITY_RANK_DATA_UPDATE;
    this.initEvent(refreshed, () => this.updateViewForRank());
    this.onTapEvent(this.view.btn_rule, () => this.onBtnRule());
    const tabs = this.view.nd_tabs.get(TabComponent);
    if (tabs) tabs.defaultSellect = RANKING;
    this.updateViewForEndTime();
    this.updateView(RANKING);
    // Sent after the listener is in place, so that the redraw is not missed even if the answer
    // comes at once.
    info.reqSubActivityRank(() => eventer.emit(refreshed));
  }

  private updateView(tab: number): void {
    const { nd_content_rank, nd_content_reward } = this.view;
    nd_content_rank.active = tab === RANKING;
    nd_content_reward.active = tab === REWARDS;
    if (tab === RANKING) this.updateViewForRank();
    else this.updateViewForReward();
  }

  // ---- ranking ------------------------------------------------------------------------------------------------------

  private updateViewForRank(): void {
    const { view, info } = this;
    const { rankList } = info;
    [view.nd_rankTop1, view.nd_rankTop2, view.nd_rankTop3].forEach((node, i) => {
      // A podium place without a player gets undefined and still has to be updated, so that it
      // does not keep an earlier one.
      node.get(PrefabUI_SubActivityRankTopItem)?.updateView(rankList[i]);
    });
    const others = rankList.slice(PODIUM).map((user) => ({ user, info }));
    view.img_empty.active = others.length === 0;
    refreshList(view.sc_rank.get(List) as List, others, PrefabUI_SubActivityRankItem);
    this.drawOwn();
  }

  private drawOwn(): void {
    const { view, info } = this;
    // Rank, name and score have labels of their own here, so only the remaining fields go to the
    // icon widget.
    const { rank = 0, nickName = '', score = 0, ...look } = info.myRankData;
    view.nd_self_rank.find('PlayerIconAndTitle')?.get(PlayerIconAndTitle)?.show(look);
    view.lb_noneRank_rank.active = rank === 0;
    // Rank 0 becomes an empty text, as the unranked label stands in its place.
    this.setText(view.lb_selfRank_rank, rank || '');
    this.setText(view.lb_selfName_rank, nickName);
    this.setText(view.lb_selfScore_rank, score);
  }

  // ---- rewards -----------------------------------------------------------------------------------------------------

  private updateViewForReward(): void {
    const { view, info } = this;
    const { myRank, rankRewardList } = info;
    const rows = rankRewardList.map((row) => ({ row, info }));
    refreshList(view.sc_reward.get(List) as List, rows, PrefabUI_SubActivityRankRewardItem);
    const own = view.nd_self_reward;
    view.nd_reward.active = myRank > 0;
    const none = own.child('nd_empty');
    if (none) none.active = myRank === 0;
    if (myRank === 0) return;
    const medal = own.find('icon_rank');
    // Ranks up to `MEDALS` show a picture and an empty number, and lower ones show the number and
    // no picture. Both are set each time, so that a changed rank leaves nothing behind.
    const hasMedal = myRank <= MEDALS;
    if (medal) medal.active = hasMedal;
    if (hasMedal) this.setSpriteFrame(medal, `${info.rankPrefixUrl}_rankIocn2_${myRank}`);
    this.setText(view.lb_selfRank_reward, hasMedal ? '' : myRank);
    // The first child serves as the pattern for the reward icons. Without it none are drawn.
    const [icon] = view.sc_selfReward.children;
    if (icon) showCopies(icon, info.myRankRewards, (copy, reward) => copy.get(ItemComponent)?.show(reward));
  }

  // ---- countdown and rules ------------------------------------------------------------------------------------------

  /** Counts down to the settlement of the ranking, and after that to the end of its display. */
  private updateViewForEndTime(): void {
    const { info } = this;
    // Chosen once for each countdown, not on each tick. The label changes between remaining time
    // and display time only when a new countdown is made.
    const words = Language.getStrByStr(info.isRankSettle ? '展示时间' : '剩余时间');
    this._disposeArr.push(
      new Countdown({
        component: this.view.lb_time.get(Label) as Label,
        endTime: info.activityEndTime,
        textFlowKey: (seconds) => `${words}: ${time.commonLeftTimeFromat(seconds)}`,
        complete: () => this.onTimeOver(),
      }),
    );
  }

  private onTimeOver(): void {
    // An unsettled ranking is not treated as finished. A new countdown is started, which reads the
    // end time and the wording again.
    if (!this.info.isRankSettle) {
      this.updateViewForEndTime(); // the server has postponed the settlement
      return;
    }
    this.setText(this.view.lb_time, Language.getStrByStr('活动已结束'));
    ActivityUtil.doActivityCdComplete(this);
  }

  private onBtnRule(): void {
    const txt = ActivityUtil.getActivityRankRuleStr(this.info.mainActivityId);
    ui.open({ panel: 'PrefabTip_Rule', data: { txt } });
  }
}
