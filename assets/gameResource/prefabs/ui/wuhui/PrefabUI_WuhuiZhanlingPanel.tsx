/*
 * Lays out the pass window: a banner with the value of the pass, a bar with the charm and the
 * purchase button, two column headings, and the list of steps. The texts and numbers such as
 * 30000, 0 and 98元 fill named labels, which code can replace by name. `btn_buy` and the hidden
 * `nd_got` sit at the same end of the bar, one for before and one for after the purchase. The
 * heading `advance_back` carries a `Button`, so unlike `basic_back` it can be tapped.
 */
import { Box, Button, Countdown, Img, Label, List, Rays, Row, Window } from '#prefab/blocks';
import WuhuiZhanlingItem from './PrefabUI_WuhuiZhanlingItem.tsx';

/**
 * Leaves 24 on each side of the 690 wide window. The banner ends at 66 + 206 = 272, 12 above the
 * charm bar at 284, so added height has to be passed on to everything below.
 */
const BANNER: [width: number, height: number] = [642, 206];

/** The ball's battle pass: its value, the player's charm, and the reward ladder. */
export default (
  <Window
    name="PrefabUI_WuhuiZhanlingPanel"
    component="PrefabUI_SubActivityZhanlingPanel"
    title="舞会手册"
    size={[690, 1176]}
    top={224}
    bottom={225}
    short={[120, 80]}
  >
    <Box frame="ui/dark/purple" size={BANNER} top={66} clip>
      <Rays size={[460, 460]} x={200} y={0} />
      <Img frame="activityMainIcon_10001" size={[176, 176]} right={30} y={-2} />
      <Label
        name="lb_intro"
        text="通过舞会抽奖获取魅力值，解锁更多奖励"
        size={23}
        align="left"
        left={24}
        top={22}
        width={400}
      />
      <Row name="nd_fanli" gap={6} left={24} top={66} size={[420, 52]} justify="start" live>
        <Label name="lb_jiesuo" text="解锁即可获得价值" size={25} tone="sky" />
        <Label name="lb_fanli_num" text="30000" size={42} tone="gold" />
        <Label name="jiangli" text="奖励" size={25} tone="sky" />
      </Row>
      <Countdown name="nd_leftTime" label="lb_time" left={20} bottom={22} width={330} />
    </Box>
    <Box frame="ui/inset" size={[630, 84]} top={284}>
      <Row name="nd_progress" gap={10} left={18} size={[390, 60]} justify="start" live>
        <Img name="icon_progress" frame="itemOutLineIcon_10004" size={[56, 56]} />
        <Label text="魅力值" size={27} tone="brown" />
        <Label name="lb_num" text="0" size={36} tone="orange" />
      </Row>
      <Button name="btn_buy" kind="gold" label="lb_price" text="98元" size={[190, 78]} right={8} />
      <Label name="nd_got" text="已购买" size={28} tone="green" right={46} hidden />
    </Box>
    <Label name="basic_back" text="基础奖励" size={25} tone="brown" left={170} top={386} />
    <node name="advance_back" size={[260, 72]} right={56} top={364} components={{ Button: {} }}>
      <Label text="进阶奖励" size={25} tone="orange" y={-2} />
    </node>
    <List name="sc_steps" padding={[8, 0, 16, 0]} top={426} bottom={30} left={16} right={16}>
      {WuhuiZhanlingItem}
    </List>
  </Window>
);
