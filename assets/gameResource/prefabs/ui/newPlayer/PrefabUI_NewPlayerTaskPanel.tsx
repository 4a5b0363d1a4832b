/*
 * Lays out the new-player trial window from top to bottom: the hero banner, the card with the
 * point total and the chests, a horizontal list of day tabs, and the task list that takes the
 * remaining height. The two lists receive the imported item prefabs as their children. The labels
 * for time and points carry no text here.
 */
import { Box, backdrop, Img, Label, List, Row, Window } from '#prefab/blocks';
import { PointChests } from '../task/_PointChests.tsx';
import NewPlayerTaskItem from './PrefabUI_NewPlayerTaskItem.tsx';
import NewPlayerTaskSwitchItem from './PrefabUI_NewPlayerTaskSwitchItem.tsx';

/**
 * Matches the width of the two lists: the 700-wide window less 32 on either side leaves 636.
 */
const WIDTH = 636;
/**
 * Handed to PointChests as its looks. The one entry pairs a closed picture with an open one.
 */
const LOOKS = [{ name: 'daily_box', closed: 'game/item/bonus', open: 'game/item/bonusOpen' }];

/** The banner that advertises the hero whom the chests give. */
const Reward = (
  <Box frame="ui/card/green" size={[WIDTH, 124]} top={72}>
    <Img frame="heroIconBig_11" size={[104, 104]} left={22} y={2} />
    <Row gap={10} left={146} top={18} justify="start">
      <Label text="完成悬赏任务" size={30} tone="brown" />
      <Label text="免费领" size={34} tone="gold" />
      <Label text="精灵翠弦" size={34} tone="mint" />
    </Row>
    <Label name="lb_time" size={24} tone="soft" align="left" left={146} bottom={24} width={440} />
  </Box>
);

/** The tasks of a new player's first seven days, and the chests that their points unlock. */
export default (
  <Window
    name="PrefabUI_NewPlayerTaskPanel"
    show="HideOther"
    title="新手试炼"
    size={[700, 1180]}
    top={230}
    bottom={215}
    short={[120, 80]}
    close="btn_back"
    around={<Img frame="scene/map/sky" top={0} bottom={0} left={0} right={0} components={backdrop()} />}
  >
    {Reward}
    <Box frame="ui/card/gold" size={[WIDTH, 196]} top={208}>
      <Img name="icon_qiri" frame="itemIcon_10" size={[84, 84]} left={18} top={26} />
      <Label name="lb_totalPoint" size={36} x={-258} bottom={24} width={96} />
      <PointChests looks={LOOKS} />
    </Box>
    <List name="listSwitch" left={32} right={32} top={418} height={96} gap={8} padding={[8, 4, 8, 4]} horizontal>
      {NewPlayerTaskSwitchItem}
    </List>
    <List name="list" left={32} right={32} top={524} bottom={30} gap={6} padding={[4, 0, 16, 0]}>
      {NewPlayerTaskItem}
    </List>
  </Window>
);
