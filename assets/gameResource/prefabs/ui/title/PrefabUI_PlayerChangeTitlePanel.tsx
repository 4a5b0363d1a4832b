/*
 * Stacks a scrolling list of TitleItem rows over a fixed details box. The box's three buttons
 * share one size and place and none is hidden here, so which one the player sees depends on the
 * others being switched off at run time.
 */
import { Box, Button, Label, List, Row } from '#prefab/blocks';
import TitleItem from './PrefabUI_PlayerTitleItem.tsx';

/**
 * Stretches the panel to all four edges of its parent through the Widget.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Space kept below the list. The box is 176 - 14 = 162 high, so a gap of 14 separates the two.
 */
const FOOT = 176;
/**
 * With the right margin of 24 a button starts at 640 - 24 - 180 = 436, clear of the texts, which
 * end at 26 + 390 = 416.
 */
const BUTTON: [number, number] = [180, 92];

/** The title list, with the details of the selected title below it. */
export default (
  <node
    name="PrefabUI_PlayerChangeTitlePanel"
    size={[640, 972]}
    components={{ Widget: WHOLE, PrefabUI_PlayerChangeTitlePanel: { ignoreAnima: true } }}
  >
    <List name="titleList" frame="ui/inset" gap={10} padding={[14, 0, 14, 0]} top={0} bottom={FOOT} left={0} right={0}>
      {TitleItem}
    </List>
    <Box name="nd_bottom" frame="ui/sheet" size={[640, FOOT - 14]} bottom={0}>
      <Label name="lb_getWay" size={26} tone="brown" align="left" left={26} width={390} top={34} />
      <Row gap={4} left={26} bottom={38} size={[390, 40]} justify="start" live>
        <Label name="lb_timeName" text="有效时间: " size={24} tone="soft" />
        <Label name="lb_time" size={25} tone="orange" />
      </Row>
      <Button name="btn_equip" kind="gold" text="穿戴" size={BUTTON} right={24} />
      <Button name="btn_unEquip" kind="teal" text="卸下" size={BUTTON} right={24} />
      <Button name="btn_gray" kind="grey" text="穿戴" size={BUTTON} right={24} />
    </Box>
  </node>
);
