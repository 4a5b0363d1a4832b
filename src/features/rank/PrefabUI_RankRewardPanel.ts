/*
 * Lists the milestones of one leaderboard, starting with the board it was opened for. Opening,
 * tabs and the refresh event share showBoard; the first two also scroll towards a reward waiting
 * to be claimed, while a refresh passes no scroll target.
 */
import { bindView, List } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_RankRewardPanel } from '#views';
import { BoardTabs } from './BoardTabs.ts';
import { EBoard } from './EBoard.ts';
import { PrefabUI_RankRewardItem } from './PrefabUI_RankRewardItem.ts';
import { RankManager } from './RankManager.ts';
import { ERankRewardState } from './RankRewardInfo.ts';

const TITLES: Record<EBoard, string> = {
  [EBoard.power]: '战力榜奖励',
  [EBoard.chapter]: '章节榜奖励',
  [EBoard.tower]: '试炼榜奖励',
  [EBoard.ranked]: '段位榜奖励',
};
/** Rows kept in view above the first claimable one. */
const ABOVE = 2;

/** The milestones of each leaderboard with their rewards. */
export class PrefabUI_RankRewardPanel extends UIBase {
  private view!: auto_PrefabUI_RankRewardPanel;
  private tabs!: BoardTabs;
  private board = EBoard.power;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.tabs = new BoardTabs(this.view.nd_tabs, (board) => this.showBoard(board, true));
  }

  override onUIOpen({ rankId }: { rankId: EBoard }): void {
    this.initEvent(GameEvent.EVENT_REFRESH_RANKINFO, () => this.showBoard(this.board));
    this.showBoard(rankId, true);
  }

  private showBoard(wanted: EBoard, scrolls = false): void {
    // The board returned by the tabs, not the wanted one, picks the title and the rewards.
    this.board = this.tabs.draw(wanted);
    this.setText(this.view.lb_title, Language.getStrByStr(TITLES[this.board]));
    const rewards = RankManager.getInstance().getRewardList(this.board);
    const waiting = rewards.findIndex(({ state }) => state === ERankRewardState.claimable);
    // With the first claimable row at index 5 the list goes to 3, leaving two rows above it. Index
    // 1 and the -1 for no claimable row both give 0.
    const scrollTo = scrolls ? { listId: Math.max(0, waiting - ABOVE), timeInSecond: 0 } : undefined;
    refreshList(this.view.list.get(List) as List, rewards, PrefabUI_RankRewardItem, { scrollTo });
  }
}
