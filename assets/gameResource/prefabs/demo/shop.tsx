/*
 * Builds the daily shop window: a countdown above a three-column list that takes the `Goods` card
 * as its child, with the tab strip passed through `around` rather than as window content.
 */
import { Button, Card, Countdown, Label, List, Slot, Tabs, Tag, Window } from '#prefab/blocks';

/**
 * Three cards of 200 and two gaps of 12 take 624 of the 642 inside the list's margins, so a card
 * can grow to 206.
 */
const Goods = (
  <Card name="DemoShop_Goods" quality="blue" size={[200, 298]}>
    <Label name="lb_name" text="蓝晶矿" size={25} tone="brown" top={10} width={170} />
    <Slot name="ItemIcon" quality="blue" icon="demo/gem-stone" count="X30" top={46} />
    <Label name="lb_limit" text="每日限购:1/2" size={20} tone="soft" top={176} width={180} />
    <Button name="btn_buy" kind="gold" icon="demo/gem-stone" text="X60" size={[156, 72]} bottom={18} />
    <Tag name="img_discount" text="5折" left={-14} top={-16} hidden />
  </Card>
);

export default (
  <Window
    name="DemoShop"
    title="每日商店"
    size={[690, 1140]}
    top={242}
    bottom={243}
    component={false}
    around={<Tabs name="tabs" tabs={['绿钻', '每日商店', '特惠礼包', '章节礼包']} chosen={1} bottom={110} />}
  >
    <Countdown text="剩余时间: 05:32:10" top={70} left={30} right={30} />
    <List name="sc_goods" columns={3} gap={12} padding={[16, 0, 16, 0]} top={134} bottom={30} left={24} right={24}>
      {Goods}
    </List>
  </Window>
);
