/*
 * Combines the item counters, the reputation button, the free-reward entry and the scrolling list
 * of explorations on a full-size screen. The four counters take 4 * 176 + 3 * 8 = 728 of the row's
 * 740. The list stretches between fixed distances from the top and bottom; the create button
 * reaches up to 146 + 104 = 250, which stays 12 below the list's end at 262. The message for an
 * empty list starts hidden.
 */
import { Badge, Bar, Box, Button, Entry, IconButton, Img, ItemIcon, Label, List, Row, Title } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import ExploreTaskItem from './PrefabUI_ExploreTaskItem.tsx';

/**
 * Given to the `Widget` component to pin the screen to all four edges of its parent, so 750 by
 * 1625 is just the design size.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/** Items that have a counter: the stones of the three difficulties and the speed-up voucher. */
const COUNTER_ITEMS = [14, 15, 16, 17];
/**
 * The gold picture for a full bar is 8 smaller both ways, 182 by 22, and is offset by 4 from the
 * bar's corner, so it lies centred on the bar.
 */
const BAR: [width: number, height: number] = [190, 30];

/**
 * A ready-made element rather than a component, since the screen uses it once. The whole box is
 * the button, and the arrow's hover clip plays as soon as it loads.
 */
const Reputation = (
  <Box name="btn_level" frame="ui/dark/gold" size={[340, 96]} left={24} top={204} components={{ Button: {} }}>
    <Img frame="itemIcon_19" size={[74, 74]} left={14} y={2} />
    <Label text="声望等级" size={23} tone="gold" align="left" left={100} top={14} />
    <Label name="lb_level" size={25} align="right" right={26} top={13} width={90} />
    <Bar name="pb_exp" kind="blue" size={BAR} left={100} bottom={20} />
    <Img name="img_full" frame="ui/bar/gold" sliced size={[BAR[0] - 8, BAR[1] - 8]} left={104} bottom={24} hidden />
    <Img
      name="nd_canLvUp"
      frame="ui/sign/up"
      size={[46, 46]}
      color={0x9dffb0}
      right={4}
      bottom={12}
      components={{ ClipAnimation: { clips: ['clip:clips/hover'], playOnLoad: true } }}
    />
  </Box>
);

/** The main exploration screen, with the teams that are exploring. */
export default (
  <node
    name="PrefabUI_ExploreMainPanel"
    size={[750, 1625]}
    components={{ Widget: WHOLE, PrefabUI_ExploreMainPanel: { ignoreAnima: true } }}
  >
    <Row name="nd_top" gap={8} size={[740, 60]} top={26}>
      {COUNTER_ITEMS.map((item) => (
        <ItemCounter item={item} width={176} />
      ))}
    </Row>
    <Title text="伙伴探险" top={96} />
    <IconButton name="btn_rule" sign="question" size={[62, 68]} x={226} top={112} />
    {Reputation}
    <Label name="lb_count" size={27} align="left" left={388} top={238} />
    <Entry name="btn_free" iconName="icon_none" iconSize={84} right={26} top={186}>
      <ItemIcon name="icon_free" size={[84, 84]} top={0} outline />
      <Img frame="ui/round/teal" size={[48, 53]} left={-10} top={46} />
      <Img frame="ui/video" size={[30, 30]} left={-1} top={55} />
      <Label name="lb_free" size={26} bottom={0} />
      <Badge name="red_free" right={-2} top={-4} hidden />
    </Entry>
    <List name="list" left={27} right={27} top={318} bottom={262} gap={14} padding={[4, 0, 10, 0]}>
      {ExploreTaskItem}
    </List>
    <node name="nd_empty" y={60} hidden>
      <Img frame="compass" size={[190, 190]} y={50} opacity={170} />
      <Label text="暂未派遣" size={34} y={-92} />
    </node>
    <Button name="btn_create" kind="gold" text="派遣队伍" font={38} badge="red_create" size={[340, 104]} bottom={146} />
  </node>
);
