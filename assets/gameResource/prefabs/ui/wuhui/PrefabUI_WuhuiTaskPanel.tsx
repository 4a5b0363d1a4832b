import { Box, Countdown, Img, Label, List, Window } from '#prefab/blocks';
import { PointChests } from '../task/_PointChests.tsx';
import WuhuiSwitchItem from './PrefabUI_WuhuiSwitchItem.tsx';
import WuhuiTaskItem from './PrefabUI_WuhuiTaskItem.tsx';

const WIDTH = 636;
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
    close="btn_back"
  >
    <Countdown name="nd_leftTime" label="lb_leftTime" top={70} left={32} right={32} />
    <Box frame="ui/card/purple" size={[WIDTH, 196]} top={138}>
      <Img name="icon_score" frame="itemIcon_10003" size={[84, 84]} left={18} top={26} />
      <Label name="lb_totalPoint" size={36} x={-258} bottom={24} width={96} />
      <PointChests looks={LOOKS} />
    </Box>
    <List name="sc_switch" left={32} right={32} top={346} height={96} gap={8} padding={[8, 4, 8, 4]} horizontal>
      {WuhuiSwitchItem}
    </List>
    <List name="sc" left={32} right={32} top={450} bottom={30} gap={10} padding={[12, 0, 16, 0]}>
      {WuhuiTaskItem}
    </List>
  </Window>
);
