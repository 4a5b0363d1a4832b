/*
 * Draws one title as a pressable row, with its picture on the left and its attributes on the
 * right. Alternatives lie on top of each other: the light and dark cards, the attributes and the
 * "lb_noAttr" text, and the two state tags. None of them starts hidden, so the row's look depends
 * on which ones are switched off when it is filled.
 */
import { Badge, Box, Img, Label, Row } from '#prefab/blocks';

/**
 * Both cards use the full size; the selection frame is 616 by 158, so it stands out by 5 at the
 * sides and 4 above and below.
 */
const SIZE: [number, number] = [606, 150];
/**
 * Used for the wrapper, the picture and the mask, so the mask dims exactly the picture's area. The
 * attributes start at 268, which is 16 past the picture's end at 16 + 236 = 252.
 */
const ICON: [number, number] = [236, 78];

/**
 * A tag in the top right corner. Both uses land on the same spot, so they are meant to be shown
 * one at a time.
 */
const State = ({ name, text, frame }: { name: string; text: string; frame: string }) => (
  <Box name={name} frame={frame} size={[100, 46]} right={12} top={8}>
    <Label text={text} size={22} />
  </Box>
);

export default (
  <node
    name="PrefabUI_PlayerTitleItem"
    size={SIZE}
    components={{ PrefabUI_PlayerTitleItem: {}, Button: { pressScale: 0.98 } }}
  >
    <Img name="img_light" frame="ui/card/gold" sliced size={SIZE} />
    <Img name="img_dark" frame="ui/card/grey" sliced size={SIZE} />
    <node size={ICON} left={16} y={16}>
      <Img name="icon_title" size={ICON} />
      <Img name="icon_mask" size={ICON} color={0x120d2c} opacity={110} />
      <Img name="img_lock" frame="ui/lock" size={[36, 36]} right={-4} bottom={-6} />
    </node>
    <Label name="lb_desc" size={21} tone="brown" align="center" left={16} width={236} bottom={20} />
    <Row name="nd_attr" gap={16} left={268} width={320} height={44} y={-18} justify="start" live>
      <Row name="attr" gap={4} live size={[150, 40]} components={{ Layout: { resize: 'container' } }}>
        <Label name="lb_name" text="攻击力:" size={22} tone="soft" />
        <Label name="lb_value" text="+3%" size={24} tone="green" />
      </Row>
    </Row>
    <Label name="lb_noAttr" text="无属性加成" size={22} tone="soft" align="left" left={272} y={-18} />
    <State name="nd_equip" text="穿戴中" frame="ui/tag/green" />
    <State name="nd_timeOver" text="已过期" frame="ui/tag/red" />
    <Img name="img_select" frame="fashion_qualityBg3_3" sliced size={[616, 158]} />
    <Badge name="red" right={0} top={-2} />
  </node>
);
