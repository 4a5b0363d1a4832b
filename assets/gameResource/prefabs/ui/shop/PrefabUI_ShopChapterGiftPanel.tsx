/*
 * Puts a currency counter above a scrolling list whose rows use the chapter gift layout.
 */
import { List } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import ShopChapterGiftItem from './PrefabUI_ShopChapterGiftItem.tsx';

/**
 * Item number for the counter, the same number as in the price icon `itemOutLineIcon_2` of the
 * rows.
 */
const DIAMOND = 2;

/** The chapter-gift page of the shop. */
export default (
  <node name="PrefabUI_ShopChapterGiftPanel" size={[690, 1140]} components={{ PrefabUI_ShopChapterGiftPanel: {} }}>
    <ItemCounter item={DIAMOND} add={false} top={69} right={30} width={200} />
    <List name="sc_chapters" gap={18} padding={[20, 0, 16, 0]} top={130} bottom={30} left={16} right={16}>
      {ShopChapterGiftItem}
    </List>
  </node>
);
