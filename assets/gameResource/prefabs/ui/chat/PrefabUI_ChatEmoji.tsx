/*
 * An untitled sheet with a six-column emoji list, where six cells of 96 and five gaps of 6 take
 * 606 of the 612 available.
 */
import { List } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import ChatEmojiItem from './PrefabUI_ChatEmojiItem.tsx';

export default (
  <Sheet name="PrefabUI_ChatEmoji" size={[660, 372]} y={-240}>
    <List name="emojiList" columns={6} left={24} right={24} top={24} bottom={32} gap={6} padding={[4, 0, 4, 0]}>
      {ChatEmojiItem}
    </List>
  </Sheet>
);
