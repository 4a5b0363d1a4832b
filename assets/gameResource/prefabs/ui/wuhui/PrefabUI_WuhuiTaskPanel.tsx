/*
 * Stacks the task window from top to bottom: slogan, time left and ticket count, a card with
 * points and chests, the tabs of the days, and the tasks. The parts are placed by fixed distances
 * from the top, so a taller one means moving those below it. Only the task list is tied to both
 * top and bottom, and it takes up whatever height is left.
 */
import { Box, Countdown, Img, Label, List, Row, Window } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import { PointChests } from '../task/_PointChests.tsx';
import WuhuiSwitchItem from './PrefabUI_WuhuiSwitchItem.tsx';
import WuhuiTaskItem from './PrefabUI_WuhuiTaskItem.tsx';

/**
 * Item whose amount the counter at the top right shows; `add={false}` leaves out its add button.
 */
const TICKET = 10001;
/**
 * Width of the window less 32 on each side: 700 - 64 = 636, in line with the lists.
 */
const WIDTH = 636;
/**
 * A single look, with one picture for a closed chest and one for an open chest.
 */
const LOOKS = [{ name: 'box', closed: 'game/item/bonus', open: 'game/item/bonusOpen' }];

/** The ball's seven-day tasks, and the chests that their points unlock. */
export default (
  <Window
    name="PrefabUI_WuhuiTaskPanel"
    show="QueueShow"
    component="PrefabUI_SubActivityTaskPanel"
    title="七日挑战"
    size={[700, 1140]}
    top={242}
    bottom={243}
    short={[120, 80]}
    close="btn_back"
  >
    <Row gap={4} top={62} live>
      <Label name="lb_desc1" text="完成" size={25} tone="brown" />
      <Label name="lb_desc2" text="挑战任务" size={25} tone="orange" />
      <node size={[12, 30]} />
      <Label name="lb_desc3" text="兑换" size={25} tone="brown" />
      <Label name="lb_desc4" text="海量" size={25} tone="orange" />
      <Label name="lb_desc5" text="资源" size={25} tone="brown" />
    </Row>
    <Countdown name="nd_leftTime" label="lb_leftTime" top={102} left={32} width={414} />
    <ItemCounter name="nd_currencys" item={TICKET} add={false} top={101} right={32} width={200} />
    <Box frame="ui/card/purple" size={[WIDTH, 196]} top={170}>
      <Img name="icon_score" frame="itemIcon_10003" size={[84, 84]} left={18} top={26} />
      <Label name="lb_totalPoint" size={36} x={-258} bottom={24} width={96} />
      <PointChests looks={LOOKS} />
    </Box>
    <List name="sc_switch" left={32} right={32} top={376} height={96} gap={8} padding={[8, 4, 8, 4]} horizontal>
      {WuhuiSwitchItem}
    </List>
    <List name="sc" left={32} right={32} top={478} bottom={30} gap={10} padding={[12, 0, 16, 0]}>
      {WuhuiTaskItem}
    </List>
  </Window>
);
