/*
 * Shows the chat and sends the player's text messages. Each refresh rebuilds all rows from
 * ChatManager and hands them to the list. The "back to newest" button doubles as state: while it
 * is hidden, a refresh follows the newest message, and while it is visible, the scroll position is
 * left alone.
 */
import { bindView, clock, List } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { CHANNEL } from '#shell/rules/chat';
import { isBlank } from '#shell/text/isBlank';
import { TrieUtil } from '#shell/text/TrieUtil';
import { toast } from '#shell/toast';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_ChatPanel } from '#views';
import { ChatManager } from './ChatManager.ts';
import { type ChatRow, chatRows } from './chatRows.ts';
import { PrefabUI_ChatItem } from './PrefabUI_ChatItem.ts';

/** Minimum seconds between two text messages. */
const PAUSE = 5;
/** With up to this many rows the "back to newest" button is never shown. */
const FEW = 5;

/** The server's chat. It follows the newest message until the player scrolls up. */
export class PrefabUI_ChatPanel extends UIBase {
  private view!: auto_PrefabUI_ChatPanel;
  private rows: ChatRow[] = [];

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    // Reads `rows` at the time of the call, so refreshView has to assign the new rows before it
    // refreshes the list.
    this.list.heightOf = (index) => PrefabUI_ChatItem.heightOf(this.rows[index] as ChatRow);
  }

  override onUIOpen(): void {
    const { btn_send, btn_emoji, btn_down, sc } = this.view;
    this.initEvent(GameEvent.EVENT_REFRESH_CHATLIST, () => this.refreshView(!btn_down.active));
    this.initEvent(GameEvent.EVENT_SEED_CHAT_EMOJI_SUCCESS, () => this.refreshView(true));
    this.onTapEvent(btn_send, () => this.onBtnSend());
    this.onTapEvent(btn_emoji, () => ui.open('PrefabUI_ChatEmoji'));
    this.onTapEvent(btn_down, () => this.list.scrollTo(this.rows.length - 1));
    this._disposeArr.push({ dispose: sc.on('scroll', () => this.refreshDown(), this) });
    this.refreshView(true);
  }

  private get list(): List {
    return this.view.sc.get(List) as List;
  }

  private refreshView(toNewest: boolean): void {
    const chats = ChatManager.getInstance();
    this.rows = chatRows(chats.getChatList(), ServeTimeUtils.Instance.getTime());
    refreshList(this.list, this.rows, PrefabUI_ChatItem);
    if (toNewest) {
      this.list.scrollTo(this.rows.length - 1);
      // The read time moves only when the view jumps to the newest message, not when messages
      // arrive while the player has scrolled up.
      chats.reSetReadChatTime(CHANNEL);
    }
    this.refreshDown();
  }

  private refreshDown(): void {
    const { rows, view, list } = this;
    // With 5 rows the button stays hidden. With 6 it appears when the list has no row for index 5,
    // the newest one.
    view.btn_down.active = rows.length > FEW && !list.rowAt(rows.length - 1);
  }

  private onBtnSend(): void {
    const chats = ChatManager.getInstance();
    const now = clock.uptime() / 1000; // a heartbeat may set the server's time back by seconds
    const text = this.getEditorBoxStr(this.view.ed_chat);
    const { playerSendChatMsgTime: last } = chats;
    // After a message at 100, a tap at 103 is refused and one at 105 goes through. The value 0
    // stands for nothing sent yet; without that test, a first message within 5 seconds of uptime
    // would be refused.
    if (last !== 0 && now - last < PAUSE) {
      toast('发言过快, 请5秒后再尝试');
      return;
    }
    if (isBlank(text)) {
      toast('消息不能为空');
      return;
    }
    // The pause, the redraw and the clearing of the input wait for the callback, so until then the
    // typed text stays. The pause counts from the tap, and its start is kept in ChatManager, so it
    // does not depend on this panel.
    chats.reqSendMsg(TrieUtil.replace(text), CHANNEL, () => {
      chats.playerSendChatMsgTime = now;
      this.refreshView(true);
      this.setEditorBoxText(this.view.ed_chat, '');
    });
  }
}
