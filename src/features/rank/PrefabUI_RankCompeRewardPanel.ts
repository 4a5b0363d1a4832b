/*
 * Shows two pages of ranked rewards: the weekly ones for a chosen tier and the one-time ones for
 * all tiers of the season. The chosen page and tier are kept as state; taps change them through
 * choose, and refreshView redraws from them, also when the match data changes. Preview mode, set
 * by the caller on opening, starts at the top tier and hides what concerns the player personally.
 */
import { bindView, List, type Node } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { RankedJson, type RankedRow } from '#shell/tables/RankedJson';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_RankCompeRewardPanel } from '#views';
import { PrefabUI_RankCompeRewardSeasonItem } from './PrefabUI_RankCompeRewardSeasonItem.ts';
import { PrefabUI_RankCompeRewardWeekItem } from './PrefabUI_RankCompeRewardWeekItem.ts';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { ERankRewardState } from './RankRewardInfo.ts';

/**
 * Each number is also part of a view field name, tab_week1 to tab_week7, so a new tier needs a tab
 * in the view too.
 */
const TIERS = [1, 2, 3, 4, 5, 6, 7] as const;
const TOP = 7;
/** Row heights of the weekly rewards. The first row is taller because it holds a title. */
const [FIRST_ROW, ROW] = [190, 150];

enum Page {
  week = 1,
  season = 2,
}

/** The rewards of the ranked season: weekly ones by rank, and a one-time reward for each tier. */
export class PrefabUI_RankCompeRewardPanel extends UIBase {
  private view!: auto_PrefabUI_RankCompeRewardPanel;
  private isPreView = false;
  private _tabType = Page.week;
  /** The tier whose weekly rewards are shown. */
  private _weekType = 1;
  /**
   * Kept between draws as the fallback for a tier without a table row.
   */
  private _weekRewards: RankedRow['weekReward'] = [];

  private get season() {
    return RankCompetionManager.getInstance();
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    (this.view.weekList.get(List) as List).heightOf = (index) => (index === 0 ? FIRST_ROW : ROW);
  }

  override onUIOpen({ isPreView = false }: { isPreView?: boolean } = {}): void {
    const { view, season } = this;
    // Page, tier and mode are all set again on each opening, so nothing carries over from the
    // previous one.
    this.isPreView = isPreView;
    this._tabType = Page.week;
    this._weekType = isPreView ? TOP : season.rankLv;
    this.onTapEvent(view.nd_week, () => this.choose({ page: Page.week }));
    this.onTapEvent(view.nd_season, () => this.choose({ page: Page.season }));
    for (const tier of TIERS) {
      const tab = view[`tab_week${tier}`];
      this.setText(tab.child('lb_name'), RankCompetionUtil.getRankName(tier, season.season));
      this.onTapEvent(tab, () => this.choose({ tier }));
    }
    this.initEvent(GameEvent.EVENT_REFRESH_MYRANKMATCH, () => this.refreshView());
    this.refreshView();
  }

  /**
   * Each caller passes only what it changes, and the defaults keep the other value. Tapping tier 5
   * on the weekly page passes just the tier; tapping what is already chosen redraws nothing.
   */
  private choose({ page = this._tabType, tier = this._weekType }: { page?: Page; tier?: number }): void {
    if (page === this._tabType && tier === this._weekType) return;
    this._tabType = page;
    this._weekType = tier;
    this.refreshView();
  }

  private refreshView(): void {
    const { view } = this;
    const isWeek = this._tabType === Page.week;
    view.lb_week.active = view.nd_weekCont.active = isWeek;
    view.lb_season.active = view.nd_seasonCont.active = !isWeek;
    drawTab(view.nd_week, isWeek);
    drawTab(view.nd_season, !isWeek);
    const red = view.nd_season.child('red');
    if (red) red.active = !this.isPreView && this.season.isRankRewardRed();
    if (isWeek) this.showWeek();
    else this.showSeason();
  }

  private showWeek(): void {
    const { view, season, _weekType } = this;
    for (const tier of TIERS) {
      const tab = view[`tab_week${tier}`];
      for (const name of ['selected', 'lb_name']) (tab.child(name) as Node).active = tier === _weekType;
    }
    // If the table has no row for this tier and season, the rewards shown before stay in the list.
    this._weekRewards = RankedJson.getConfigBySeasonLv(_weekType, season.season)?.weekReward ?? this._weekRewards;
    // The player's own place means something only in the player's own tier, so it is hidden for
    // other tiers and in the preview.
    const hidesOwn = this.isPreView || _weekType !== season.rankLv;
    const rows = this._weekRewards.map((entry) => ({ entry, hidesOwn }));
    refreshList(view.weekList.get(List) as List, rows, PrefabUI_RankCompeRewardWeekItem);
  }

  /** Lists the tiers from the highest down, scrolled to the lowest one that is unclaimed. */
  private showSeason(): void {
    const { isPreView, season } = this;
    // Sorts a copy, because sort works in place and would otherwise reorder the array handed out
    // by the table.
    const tiers = [...(RankedJson.getConfigsBySeason(season.season) ?? [])].sort((a, b) => b.ranked - a.ranked);
    // The last match in descending order is the lowest tier. With tiers 7 to 1 and only 1 and 2
    // claimed, this is index 4, which is tier 3.
    const waiting = tiers.findLastIndex(({ ranked }) => season.getRankRewardState(ranked) !== ERankRewardState.claimed);
    const rows = tiers.map((row) => ({ row, isPreView }));
    // When everything is claimed, or the list is empty, the search gives -1, which becomes 0 and
    // shows the list from the top.
    const scrollTo = { listId: Math.max(0, waiting), timeInSecond: 0 };
    refreshList(this.view.seasonList.get(List) as List, rows, PrefabUI_RankCompeRewardSeasonItem, { scrollTo });
  }
}

/**
 * Both children must exist in the tab's node, as the casts skip the null check.
 */
function drawTab(tab: Node, isChosen: boolean): void {
  (tab.child('normal') as Node).active = !isChosen;
  (tab.child('sellect') as Node).active = isChosen;
}
