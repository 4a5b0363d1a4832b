/*
 * Draws one leaderboard row, with a different background for the player's own entry, and leaves
 * the rest to the shared drawBoardEntry.
 */
import type { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { drawBoardEntry } from './drawBoardEntry.ts';
import type { EBoard } from './EBoard.ts';

export interface Entry {
  board: EBoard;
  user: game.RankUser;
}

/** A row of a leaderboard below the top three. */
export class PrefabUI_RankItem extends ListItemRender<Entry> {
  protected override onRender({ board, user }: Entry): void {
    // userId is converted because suid is compared as a number.
    const isMe = user.suid === Number(GameData.getInstance().userId);
    this.setSpriteFrame(this.node.child('img_back'), `${isMe ? 'back_me' : 'back_'}${board}`);
    this.setText(this.node.child('lb_rank'), user.rank ?? 0);
    drawBoardEntry(this, this.node, board, user);
  }
}
