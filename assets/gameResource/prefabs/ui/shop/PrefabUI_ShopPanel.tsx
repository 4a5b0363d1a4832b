/*
 * Assembles the shop window with its tab bar and coupon counter around it. The item list and the
 * two gift panels fill the same area; the gift panels start hidden, so the list is what shows
 * first.
 */
import { Countdown, List, Use, Window } from '#prefab/blocks';
import { CouponCounter } from '../common/_counters.tsx';
import { PageTabs } from './_PageTabs.tsx';
import ChapterGiftPanel from './PrefabUI_ShopChapterGiftPanel.tsx';
import DailyGiftPanel from './PrefabUI_ShopDailyGiftPanel.tsx';
import ShopItem from './PrefabUI_ShopItem.tsx';

/**
 * Pins a node to the four edges of its parent, so pages swapped by the tabs cover the same area.
 */
const WHOLE = { top: 0, bottom: 0, left: 0, right: 0 };

/** The number in each tab's node name, and its caption, in the order of the bar. */
const TABS = [
  [2, '绿钻'],
  [1, '每日商店'],
  [3, '特惠礼包'],
  [4, '章节礼包'],
] as const;

/**
 * Three cards 200 wide with two gaps of 12 take 624 of the 658 left between the side margins.
 */
export default (
  <Window
    name="PrefabUI_ShopPanel"
    title="商店"
    size={[690, 1140]}
    top={242}
    bottom={243}
    close="btn_back"
    around={
      <>
        <CouponCounter />
        <PageTabs tabs={TABS} />
      </>
    }
  >
    <node name="nd_shop" {...WHOLE}>
      <Countdown name="nd_timeLeft" label="lb_timeLeft" top={70} left={30} right={30} />
      <List name="sc" columns={3} gap={12} padding={[16, 0, 16, 0]} top={134} bottom={30} left={16} right={16}>
        {ShopItem}
      </List>
    </node>
    <node name="nd_content" {...WHOLE}>
      <Use of={DailyGiftPanel} {...WHOLE} hidden />
      <Use of={ChapterGiftPanel} {...WHOLE} hidden />
    </node>
  </Window>
);
