/*
 * Lists the emojis and closes itself when the selection event arrives. The tapped item sends the
 * message, so this panel has no part in that.
 */
import { bindView, List } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { EMOJI_ALL_NUM } from '#shell/rules/chat';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ChatEmoji } from '#views';
import { PrefabUI_ChatEmojiItem } from './PrefabUI_ChatEmojiItem.ts';

/**
 * Ids start at 1, so a total of 3 gives 1, 2, 3.
 */
const EMOJIS = Array.from({ length: EMOJI_ALL_NUM }, (_, i) => i + 1);

/** The emoji picker. */
export class PrefabUI_ChatEmoji extends UIBase {
  override onUIOpen(): void {
    const { emojiList } = bindView<auto_PrefabUI_ChatEmoji>(this.node);
    this.initEvent(GameEvent.EVENT_SELECTED_CHAT_EMOJI, () => this.closeSelf());
    refreshList(emojiList.get(List) as List, EMOJIS, PrefabUI_ChatEmojiItem);
  }
}
