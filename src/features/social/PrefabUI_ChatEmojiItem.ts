/*
 * Draws one emoji and sends its code as a chat message on a tap. The selection event goes out
 * first and closes the picker. The success event follows from the send callback and makes the chat
 * panel jump to the newest message.
 */
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { CHANNEL } from '#shell/rules/chat';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_ChatEmojiItem } from '#views';
import { ChatManager } from './ChatManager.ts';
import { ChatUtil } from './ChatUtil.ts';

/** An emoji of the picker. A tap sends it. */
export class PrefabUI_ChatEmojiItem extends ListItemRender<number> {
  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => this.send());
  }

  protected override onRender(id: number): void {
    this.setSpriteFrame(bindView<auto_PrefabUI_ChatEmojiItem>(this.node).icon_emoji, `emoji_${id}`);
  }

  private send(): void {
    // Id 12 becomes "[:12:]", which ChatUtil recognises as an emoji.
    const content = ChatUtil.getChatEmojiStrByEmojiId(this.data ?? 1);
    eventer.emit(GameEvent.EVENT_SELECTED_CHAT_EMOJI);
    ChatManager.getInstance().reqSendMsg(content, CHANNEL, () => {
      eventer.emit(GameEvent.EVENT_SEED_CHAT_EMOJI_SUCCESS, true);
    });
  }
}
