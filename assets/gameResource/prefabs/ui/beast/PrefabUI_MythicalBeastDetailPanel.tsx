/*
 * Shows one beast with its skill, the attributes it adds, the progress of its parts and the
 * actions open to it. The tree holds the nodes for each state at once, such as the level badge and
 * the badge for a beast not yet owned, which share one place. Showing a state means turning nodes
 * on and off, so badge, progress and buttons have to agree.
 */
import { Bar, Box, Button, Grid, Img, ItemIcon, Label, Rich, Row } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { BeastStage } from './_Beast.tsx';

/**
 * The blocks below the portrait share this width, which leaves 30 on each side of the 660 sheet.
 */
const WIDTH = 600;
/**
 * Both progress bars lie on the same spot, the blue one over the green, so they need the same
 * size.
 */
const BAR: [width: number, height: number] = [430, 34];
/**
 * Two buttons with a gap of 24 take 524 of the row's 600; three would need 798, so no more than
 * two fit at once.
 */
const BUTTON: [width: number, height: number] = [250, 96];

/**
 * The row number goes into each node name and counts from 0, so four attributes give nd_attr0 to
 * nd_attr3. Two boxes of 295 and a gap of 10 fill the grid's 600, and two lines of 58 with the
 * same gap fill its 126 height.
 */
const Attribute = ({ row }: { row: number }) => (
  <Box name={`nd_attr${row}`} frame="ui/sheet" size={[295, 58]}>
    <Label name={`lb_attrName${row}`} size={22} tone="brown" align="left" left={12} width={124} />
    <Label name={`lb_attrVal${row}`} size={23} tone="blue" align="left" left={138} width={70} />
    <Label name={`lb_attrValAdd${row}`} size={21} tone="green" align="right" right={10} width={78} />
  </Box>
);

export default (
  <Sheet name="PrefabUI_MythicalBeastDetailPanel" size={[660, 960]}>
    <BeastStage left={20} top={10} />
    <node size={[310, 290]} right={26} top={24}>
      <Label name="lb_name" size={40} align="left" left={0} top={14} width={200} outline={0} />
      <Img name="icon_quality" frame="heroQualityIcon_2" size={[100, 44]} right={0} top={18} />
      <Box name="img_back_unlocked" frame="ui/pill" size={[130, 46]} left={0} top={82}>
        <Label name="lb_level" size={26} tone="gold" />
      </Box>
      <Box name="img_back_locked" frame="ui/pill" size={[130, 46]} left={0} top={82} hidden>
        <Label name="lb_lvLocked" text="未获得" size={24} />
      </Box>
      <Label name="lb_intro" size={25} tone="soft" align="left" left={0} top={150} width={310} lineHeight={38} wrap />
      <ItemIcon size={[64, 64]} right={0} top={72} tip hidden />
    </node>
    <Box name="nd_skill" frame="ui/inset" size={[WIDTH, 196]} top={322}>
      <Label name="lb_skillName" size={27} tone="purple" align="left" width={380} left={20} top={22} />
      <Button name="btn_skillDetail" text="详情" kind="purple" size={[120, 72]} right={10} top={6} font={25} />
      <Rich name="rt_skill" size={24} width={560} lineHeight={36} top={82} anchor={[0.5, 1]} />
    </Box>
    <Row gap={8} justify="start" size={[WIDTH, 40]} top={530}>
      <Label text="属性加成" size={27} tone="brown" />
      <Label text="(无需上阵)" size={22} tone="soft" />
    </Row>
    <Grid name="nd_attrs" columns={2} gap={10} size={[WIDTH, 126]} top={574}>
      {[0, 1, 2, 3].map((row) => (
        <Attribute row={row} />
      ))}
    </Grid>
    <node name="nd_load" size={[WIDTH, 44]} top={722}>
      <Bar name="pb_part0" kind="green" size={BAR} />
      <Bar name="pb_part1" kind="blue" size={BAR} />
      <Label name="lb_part" size={26} y={1} width={400} />
    </node>
    <Row name="nd_ways" gap={24} size={[WIDTH, 110]} bottom={56} live>
      <Button name="btn_hecheng" kind="gold" text="合成" size={BUTTON} badge="red_hecheng" />
      <Button name="btn_down" kind="blue" text="下阵" size={BUTTON} />
      <Button name="btn_up" kind="teal" text="上阵" size={BUTTON} />
      <Button name="btn_lvUp" kind="gold" text="升级" size={BUTTON} />
      <Label name="img_maxLv" text="等级已满" size={34} tone="orange" />
    </Row>
    <node name="spine_lvup" x={-160} y={310} scale={1.5} components={{ Skeleton: { data: 'rig:fx_lvup' } }} hidden />
  </Sheet>
);
