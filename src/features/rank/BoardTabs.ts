import type { Node } from '#engine';
import { TabComponent } from '#ui/widgets/TabComponent';
import { BOARDS, EBoard } from './EBoard.ts';
import { RankManager } from './RankManager.ts';

/** The tab bar of the leaderboard panel and its reward panel: one tab with a badge per board. */
export class BoardTabs {
  private readonly tabs: TabComponent;

  constructor(
    private readonly node: Node,
    onChoose: (board: EBoard) => void,
  ) {
    this.tabs = node.get(TabComponent) as TabComponent;
    this.tabs.chooseEvent = (index) => onChoose(BOARDS[index] ?? EBoard.power);
  }

  /** Selects a board and returns it. Falls back to the power board when the server has no ranked board. */
  draw(wanted: EBoard): EBoard {
    const ranks = RankManager.getInstance();
    const hasTiers = ranks.getRankInfo(EBoard.ranked) !== undefined;
    const board = wanted === EBoard.ranked && !hasTiers ? EBoard.power : wanted;
    for (const each of BOARDS) {
      const tab = this.node.child(`tab_${each}`);
      const red = tab?.child('red');
      if (tab) tab.active = each !== EBoard.ranked || hasTiers;
      if (red) red.active = ranks.isRankRed(each);
    }
    this.tabs.defaultSellect = BOARDS.indexOf(board);
    return board;
  }
}
