/*
 * Draws a chat row as one of three parts: a time separator, a message of the player or a message
 * of somebody else. The height is computed from the row's data alone and has to agree with what is
 * drawn later. Both paths therefore use the same emoji test and measure the same filtered text.
 */
import { bindView, Label, type Node } from '#engine';
import type { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { TrieUtil } from '#shell/text/TrieUtil';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { PlayerIconAndTitle } from '#ui/widgets/PlayerIconAndTitle';
import type { auto_PrefabUI_ChatItem } from '#views';
import { bubbleSize, FONT } from './bubbleSize.ts';
import { EChatContentType } from './ChatConst.ts';
import { ChatUtil } from './ChatUtil.ts';
import type { ChatRow } from './chatRows.ts';

const TIME_HEIGHT = 62;
/** Height of the name above a bubble plus the gap below it. */
const AROUND = 58;
const EMOJI_HEIGHT = 124;

const isEmoji = (content: string): boolean =>
  ChatUtil.getChatContentTypeFromChatStr(content) === EChatContentType.onlyEmoji;

/** A row of the chat: a message or a time separator. */
export class PrefabUI_ChatItem extends ListItemRender<ChatRow> {
  static heightOf({ msg }: ChatRow): number {
    if (!msg) return TIME_HEIGHT;
    const { content = '' } = msg;
    // An emoji row is 58 + 124 = 182 high. Measuring unfiltered text could give a height that does
    // not fit the text on screen.
    return AROUND + (isEmoji(content) ? EMOJI_HEIGHT : bubbleSize(TrieUtil.replace(content)).height);
  }

  protected override onRender(row: ChatRow): void {
    const { nd_time, nd_me, nd_other, lb_time } = bindView<auto_PrefabUI_ChatItem>(this.node);
    const { msg } = row;
    // Ids are compared as strings, so a number and a string with the same digits match. Without a
    // message `side` is undefined, and the time part is shown instead.
    const side = msg && (String(msg.suid) === String(GameData.getInstance().userId) ? nd_me : nd_other);
    for (const part of [nd_time, nd_me, nd_other]) part.active = part === (side ?? nd_time);
    // Rows differ in height, so the part is moved to half the height of this row and keeps its x.
    if (side) this.drawMessage(side.setPosition(side.x, this.node.height / 2), msg);
    else if (!msg) this.setText(lb_time, ChatUtil.getChatTimeStr(row.time));
  }

  private drawMessage(side: Node, msg: game.MsgOfChat): void {
    const { content = '', name = '' } = msg;
    side.find('PlayerIconAndTitle')?.get(PlayerIconAndTitle)?.show(msg);
    this.setText(side.find('lb_name'), TrieUtil.replace(name));
    const [bubble, emoji] = [side.find('nd_txt'), side.find('nd_emoji')];
    if (!bubble || !emoji) return;
    emoji.active = isEmoji(content);
    // Exactly one of bubble and emoji is visible. Both are set each time, so nothing remains from
    // a row drawn earlier on this node.
    bubble.active = !emoji.active;
    if (emoji.active) this.setSpriteFrame(emoji.find('icon_emoji'), ChatUtil.getChatEmojiIconUrlFromChatStr(content));
    else this.drawText(bubble, TrieUtil.replace(content));
  }

  private drawText(bubble: Node, text: string): void {
    const label = bubble.find('lb_text')?.get(Label);
    const { width, height, wraps } = bubbleSize(text);
    bubble.setSize(width, height);
    if (!label) return;
    label.overflow = wraps ? 'wrap' : 'none';
    // Only wrapped text needs a fixed width to break at.
    if (wraps) label.node.width = FONT.width;
    label.text = text;
    // Centres the label in the bubble whatever the bubble's anchor is. At a width of 200, anchor 0
    // gives x = 100, anchor 1 gives -100 and anchor 0.5 gives 0.
    label.node.setPosition(width * (0.5 - bubble.anchorX), height * (0.5 - bubble.anchorY));
  }
}
