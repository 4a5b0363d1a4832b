import { List } from '#prefab/blocks';
import ShopChapterGiftItem from './PrefabUI_ShopChapterGiftItem.tsx';

/** The chapter-gift page of the shop. */
export default (
  <node name="PrefabUI_ShopChapterGiftPanel" size={[690, 1140]} components={{ PrefabUI_ShopChapterGiftPanel: {} }}>
    <List name="sc_chapters" gap={18} padding={[20, 0, 16, 0]} top={70} bottom={30} left={16} right={16}>
      {ShopChapterGiftItem}
    </List>
  </node>
);
