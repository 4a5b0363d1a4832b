/*
 * Fills one leaderboard entry from a user record. A node can carry the score labels of several
 * boards and a tier block; the parts of the given board are shown and the others hidden, so the
 * same node can be redrawn for another board.
 */
import type { Node } from '#engine';
import type { game } from '#proto';
import { getNumStr } from '#shell/text/numbers';
import { TrieUtil } from '#shell/text/TrieUtil';
import type { UINodeComponent } from '#ui/panels/UINodeComponent';
import { PlayerIconAndTitle } from '#ui/widgets/PlayerIconAndTitle';
import { EBoard } from './EBoard.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { RankUtil } from './RankUtil.ts';

/**
 * Boards whose score has a label of its own, named `lb_num` plus the board's number. The ranked
 * board is drawn by `drawTier` instead.
 */
const COUNTED = [EBoard.power, EBoard.chapter, EBoard.tower] as const;

/** Draws a player's avatar, name and score on a leaderboard. */
export function drawBoardEntry(owner: UINodeComponent, node: Node, board: EBoard, user: game.RankUser): void {
  node.find('PlayerIconAndTitle')?.get(PlayerIconAndTitle)?.show(user);
  owner.setText(node.find('lb_name'), TrieUtil.replace(user.nickName ?? ''));
  for (const each of COUNTED) {
    const label = node.find(`lb_num${each}`);
    if (label) label.active = each === board;
    if (each === board) owner.setText(label, RankUtil.showRankNumStr(board, user.score ?? 0));
  }
  const tier = node.find('nd_tier');
  if (tier) tier.active = board === EBoard.ranked;
  if (board === EBoard.ranked) drawTier(owner, node, user);
}

/**
 * A user without a tier is drawn as tier 1, and one without a score as 0.
 */
function drawTier(owner: UINodeComponent, node: Node, { ranked = 1, score = 0 }: game.RankUser): void {
  owner.setSpriteFrame(node.find('icon_tier'), `rankLvIcon_${ranked}`);
  owner.setText(node.find('lb_tier'), RankCompetionUtil.getRankName(ranked));
  owner.setText(node.find('lb_num4'), getNumStr(score));
}
