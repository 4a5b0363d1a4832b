/*
 * Builds the equipment page: the hero in a landscape with eight slots at his sides, and below it a
 * tabbed list of pieces. Slots 0 to 5 use one prefab and slots 6 and 7 another, yet all are placed
 * by the same function. Their two containers have the same size and no offset, so the positions
 * line up as two columns of four. The list takes the equipment cell as its entry.
 */
import {
  BEYOND_EDGE,
  Box,
  Button,
  Dim,
  IconButton,
  Img,
  Label,
  List,
  Page,
  type PictureProps,
  Row,
  Tabs,
  Use,
} from '#prefab/blocks';
import EquipmentItem from './PrefabUI_EquipmentItem.tsx';
import RoleItem from './PrefabUI_EquipmentRoleItem.tsx';
import RoleItem2 from './PrefabUI_EquipmentRoleItem2.tsx';

/**
 * Pins all four edges to the parent. Where it is spread first, later props override single edges:
 * the sky keeps bottom 0 but reaches 220 past each side.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** Position of slot `i`, in two columns beside the hero. */
const slotPosition = (i: number) => ({ x: i % 2 ? 300 : -300, y: 196 - 136 * Math.floor(i / 2) });

/** A cloud or twig that drifts back and forth. */
const Drifting = ({ reach, ...rest }: PictureProps & { reach: number }) => (
  <Img {...rest} components={{ DriftComp2D: { reach } }} />
);

/** The background, wider than a phone so that it also fills a tablet. */
const Sky = (
  <node name="nd_bg" {...WHOLE} top={-BEYOND_EDGE} left={-220} right={-220} components={{ Mask: {} }}>
    <Img frame="scene/1/sky" {...WHOLE} />
    <node name="nd_lights" y={-100} components={{ LightLinesComp2D: { line: 'node:./img_lightLine' } }}>
      <Img name="img_lightLine" frame="ui/spark" size={[760, 60]} hidden />
    </node>
    <Drifting name="img_yunLeft" frame="scene/1/cloud" reach={200} x={-250} y={170} size={[240, 152]} />
    <Drifting name="img_yunRight" frame="scene/1/cloud" reach={-100} x={230} y={250} size={[180, 114]} />
    <Img frame="scene/1/hills" left={-40} right={-40} bottom={150} height={120} />
    <Img frame="scene/1/ground" left={0} right={0} bottom={0} height={170} />
    <Drifting name="img_shuyeLeft" frame="scene/1/plant/3" reach={50} x={-330} y={-290} size={[120, 140]} />
    <Drifting name="img_shuyeRight" frame="scene/1/plant/3" reach={-50} x={330} y={-280} size={[140, 160]} />
  </node>
);

/**
 * Slot numbers run on across both containers, from slot_0 at (-300, 196) to slot_7 at (300, 196 -
 * 136 × 3 = -212), so a new slot must continue the count. The window with the list starts at 816,
 * 14 before the scene above ends at 830, which leaves no gap between them. Its six tabs have empty
 * captions and take 6 × 112 + 5 × 6 = 702. Five cells and four gaps in the list take 5 × 116 + 48
 * = 628, so a larger cell or gap soon calls for fewer columns. The piece count and its maximum are
 * separate labels, so each can change alone.
 */
export default (
  <Page name="PrefabUI_EquipmentPanel" still>
    <Dim opacity={255} />
    <node name="nd_midTop" size={[750, 830]} top={0}>
      {Sky}
      <Img frame="ui/glow" size={[620, 620]} y={10} opacity={150} />
      <Img frame="heroQualityDizuo_3" size={[330, 138]} y={-206} />
      <node name="nd_role" y={-190} scale={1.1}>
        <node name="spine_role" components={{ SpineDelegateComponent: {} }} />
      </node>
      <node name="spine_lvup" y={-40} components={{ Skeleton: { data: 'rig:fx_lvup' } }} hidden />
      <node name="roleEquipList" size={[750, 600]}>
        {[0, 1, 2, 3, 4, 5].map((i) => (
          <Use of={RoleItem} name={`slot_${i}`} {...slotPosition(i)} />
        ))}
      </node>
      <node name="roleEquipList2" size={[750, 600]}>
        {[6, 7].map((i) => (
          <Use of={RoleItem2} name={`slot_${i}`} {...slotPosition(i)} />
        ))}
      </node>
      <Box name="roleEquipTop" frame="ui/pill" size={[250, 62]} left={24} top={40}>
        <Img frame="flexed-biceps" size={[48, 48]} left={8} />
        <Label name="lb_zhanli" text="0" size={30} left={62} width={170} />
      </Box>
      <Box name="nd_scoreLayout" frame="ui/pill" size={[400, 62]} right={24} top={40}>
        <Label text="装备总评分:" size={25} align="left" left={24} />
        <Label name="lb_equipAllScore" text="0" size={30} tone="gold" align="left" left={172} width={140} />
        <IconButton name="btn_view" icon="magnifying-glass-tilted-left" right={-6} size={[72, 80]} />
      </Box>
      <Button name="btn_quickEquip" kind="gold" text="一键穿戴" size={[250, 92]} bottom={30} />
      <Button name="btn_bag" icon="ui/bag" kind="blue" size={[180, 92]} right={24} bottom={30}>
        <Img frame="ui/bag" size={[56, 56]} left={12} y={4} />
        <Row size={[104, 50]} right={8} y={4} live>
          <Label name="lb_equipmentNum" text="0" size={24} />
          <Label name="lb_maxNum" text="/0" size={24} />
        </Row>
      </Button>
    </node>
    <Box name="equips" frame="ui/window" left={10} right={10} top={816} bottom={146}>
      <Tabs name="nd_tabContent" tabs={['', '', '', '', '', '']} gap={6} tabSize={[112, 76]} top={20} />
      <List name="equipList" columns={5} gap={12} padding={[10, 4, 16, 4]} top={102} bottom={22} left={40} right={40}>
        {EquipmentItem}
      </List>
      <Label name="lb_none" text="暂无装备" size={30} tone="soft" y={-40} hidden />
    </Box>
  </Page>
);
