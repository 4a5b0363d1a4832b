/*
 * Shows one leaderboard at a time: a podium for the first three, a list for the others and a fixed
 * row for the player. Opening, a tab and the refresh event all lead to showBoard, which redraws
 * the panel from the data of RankManager. The board field is set before the drawing helpers run,
 * because they read it.
 */
import { bindView, List } from '#engine';
import { TitleManager } from '#features/profile/TitleManager';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_RankPanel } from '#views';
import { BoardTabs } from './BoardTabs.ts';
import { drawBoardEntry } from './drawBoardEntry.ts';
import { BOARDS, EBoard } from './EBoard.ts';
import { PrefabUI_RankItem } from './PrefabUI_RankItem.ts';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankManager } from './RankManager.ts';

const TEXTS: Record<EBoard, { title: string; score: string }> = {
  [EBoard.power]: { title: '战力排行榜', score: '战力' },
  [EBoard.chapter]: { title: '章节排行榜', score: '章节' },
  [EBoard.tower]: { title: '试炼塔排行榜', score: '试炼塔' },
  [EBoard.ranked]: { title: '段位赛排行榜', score: '段位赛' },
};
/** Number of ranks on the podium. */
const PODIUM = 3;

/** The leaderboards of the server. */
export class PrefabUI_RankPanels extends UIBase {
  private view!: auto_PrefabUI_RankPanel;
  private tabs!: BoardTabs;
  private board = EBoard.power;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.tabs = new BoardTabs(this.view.nd_tabs, (board) => this.showBoard(board, TopOrBottomType.Top));
  }

  override onUIOpen(): void {
    // A refresh redraws the current board with None instead of Top, unlike opening or changing
    // tabs.
    this.initEvent(GameEvent.EVENT_REFRESH_RANKINFO, () => this.showBoard(this.board));
    this.onTapEvent(this.view.btn_reward, () => this.openRewards());
    this.showBoard(this.board, TopOrBottomType.Top);
  }

  private openRewards(): void {
    // Captured before the request, so changing tabs while waiting does not change which rewards
    // open.
    const data = { rankId: this.board };
    RankManager.getInstance().reqFirstReach(() => ui.open({ panel: 'PrefabUI_RankRewardPanel', data }));
  }

  private showBoard(wanted: EBoard, topOrBottom = TopOrBottomType.None): void {
    const { view } = this;
    const ranks = RankManager.getInstance();
    // The board that draw returns is used from here on, not the wanted one, as the two may differ.
    const board = this.tabs.draw(wanted);
    this.board = board;
    // With no data yet, an empty record draws vacant places and an unranked player.
    const info = ranks.getRankInfo(board) ?? game.RankObj.create();
    view.red_reward.active = ranks.isRankRed(board);
    this.setText(view.lb_title, Language.getStrByStr(TEXTS[board].title));
    this.setText(view.lb_headScore, Language.getStrByStr(TEXTS[board].score));
    for (const each of BOARDS) view[`bg_${each}`].active = each === board;
    for (let rank = 1; rank <= PODIUM; rank++) this.drawWinner(rank, info);
    this.drawOwn(info);

    // Relies on the list being in rank order. With five players, ranks 4 and 5 go here; with three
    // or fewer, lb_empty shows although the podium may be full.
    const others = info.list.slice(PODIUM).map((user) => ({ board, user }));
    view.lb_empty.active = others.length === 0;
    refreshList(view.list.get(List) as List, others, PrefabUI_RankItem, { topOrBottom });
  }

  private drawWinner(rank: number, { list, my }: game.RankObj): void {
    const node = this.view[`topItem${rank as 1 | 2 | 3}`];
    const user = list[rank - 1];
    for (const name of ['nd_winner', 'nd_scores']) {
      const part = node.child(name);
      if (part) part.active = user !== undefined;
    }
    if (!user) {
      this.setText(node.child('lb_name'), Language.getStrByStr('虚位以待'));
      return;
    }
    drawBoardEntry(this, node, this.board, user);
    const mark = node.find('nd_me');
    if (mark) mark.active = rank === my;
  }

  private drawOwn({ list, my: rank = 0, myScore }: game.RankObj): void {
    const { board } = this;
    const { nd_own, lb_none, icon_medal } = this.view;
    const { currAvatar: avatar, nickName } = GameData.getInstance();
    // Undefined for rank 0 (index -1) and for a rank beyond the end of the list.
    const entry = list[rank - 1];
    const title = TitleManager.getInstance().curRoleTitle?.configId ?? 0;
    // Zero counts as missing here and falls back to the listed score.
    const score = myScore || entry?.score;
    this.setSpriteFrame(nd_own.child('img_back'), `back_me${board}`);
    // Avatar, name and title come from local data, so the row can be filled even when the player
    // is not in the list.
    drawBoardEntry(this, nd_own, board, {
      avatar,
      title,
      nickName,
      score,
      ranked: entry?.ranked || RankCompetionManager.getInstance().rankLv,
    });
    const isOnPodium = rank >= 1 && rank <= PODIUM;
    lb_none.active = rank === 0;
    icon_medal.active = isOnPodium;
    if (isOnPodium) this.setSpriteFrame(icon_medal, `wuhui_rankIocn2_${rank}`);
    // Blank on the podium, where the medal tells the rank, and for rank 0, where lb_none shows.
    this.setText(nd_own.child('lb_rank'), rank > PODIUM ? rank : '');
    // Comes after drawBoardEntry, which is given tier 1 by rankLv when there is no record, so that
    // drawOwnTier can hide the icon and replace the text.
    if (board === EBoard.ranked) this.drawOwnTier(rank);
  }

  /** A player who has never had access to the ranked season has no tier. */
  private drawOwnTier(rank: number): void {
    const { nd_own } = this.view;
    // A ranked player keeps the tier even while the system is closed.
    const hasTier = rank > 0 || SystemManager.getInstance().isOpenSystem(ESystem_ID.RankCompetion);
    const icon = nd_own.find('icon_tier');
    if (icon) icon.active = hasTier;
    if (!hasTier) this.setText(nd_own.find('lb_tier'), Language.getStrByStr('无段位'));
  }
}
