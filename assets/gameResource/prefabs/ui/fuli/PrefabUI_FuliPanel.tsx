/*
 * Lays out the welfare window as four pages stacked in one body: monthly cards, daily rebate,
 * new-player gift and login-day gift. Just the card page starts visible; the other three are
 * hidden, so a change of tab has to show one page and hide the previous one. The tab strip and the
 * coupon counter are passed through `around` instead of sitting among the pages, which keeps them
 * out of that switching.
 */
import { Badge, Box, Countdown, IconButton, ItemIcon, Label, List, Rich, Scroll, Use, Window } from '#prefab/blocks';
import { CouponCounter } from '../common/_counters.tsx';
import NewPlayerGiftPanel from '../newPlayer/PrefabUI_NewPlayerGiftPanel.tsx';
import { PageTabs } from '../shop/_PageTabs.tsx';
import QianChouGiftPanel from './PrefabUI_QianChouGiftPanel.tsx';
import ShopCard from './PrefabUI_ShopCard.tsx';
import ShopFanliItem from './PrefabUI_ShopFanliItem.tsx';

/**
 * Zero insets, spread into a page to make it fill the window body. The new-player page sets its
 * own insets instead, 50 at the top and 10 at the bottom.
 */
const WHOLE = { top: 0, bottom: 0, left: 0, right: 0 };
/** The number in each tab's node name, and its caption. */
const TABS = [
  [4, '启程豪礼'],
  [3, '充值返礼'],
  [2, '新手礼包'],
  [1, '月卡'],
] as const;

/** The daily-rebate page. */
const Rebate = (
  <node name="nd_shop" {...WHOLE} hidden>
    <Box name="nd_top_mrfl" frame="ui/inset" size={[630, 136]} top={66}>
      <Rich name="rt_intro" size={26} width={450} left={24} top={32} lineHeight={38} />
      <node name="nd_mrfl_free" size={[112, 112]} right={18} components={{ Button: {} }}>
        <ItemIcon size={[112, 112]} framed counted />
        <Badge name="nd_mrfl_free_light" right={-6} top={-6} />
        <Label name="nd_mrfl_free_get" text="已领取" size={26} tone="mint" />
      </node>
      <IconButton name="btn_mrfl_rule" sign="question" size={[58, 64]} right={150} bottom={8} />
    </Box>
    <Countdown label="lb_rebateTime" top={214} left={30} right={30} />
    <List name="sc_fanli" gap={14} padding={[12, 0, 16, 0]} top={276} bottom={30} left={16} right={16}>
      {ShopFanliItem}
    </List>
  </node>
);

/**
 * The vertical figures add up to 242 + 1140 + 243 = 1625, the height of the full-screen panels, so
 * a change to one needs a matching change to another. The two cards override `name` because
 * ShopCard's root has a single fixed name, which would leave them indistinguishable by name.
 */
export default (
  <Window
    name="PrefabUI_FuliPanel"
    title="福利"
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
    <Scroll name="nd_card" align="center" gap={16} padding={[12, 0, 16, 0]} top={62} bottom={30} left={16} right={16}>
      <Label text="可累计购买，且两种月卡可同时生效" size={25} tone="soft" />
      <Use of={ShopCard} name="PrefabUI_ShopCard1" />
      <Use of={ShopCard} name="PrefabUI_ShopCard2" />
    </Scroll>
    {Rebate}
    <Use of={NewPlayerGiftPanel} top={50} bottom={10} left={0} right={0} hidden />
    <Use of={QianChouGiftPanel} {...WHOLE} hidden />
  </Window>
);
