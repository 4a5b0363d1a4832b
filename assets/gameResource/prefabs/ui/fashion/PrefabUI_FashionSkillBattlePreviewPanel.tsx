/*
 * Lays out the battle view of fashion as one column: the worn fashion, the switch for showing
 * fashion skills, and a two-column grid of skills with a label for the case that none is equipped.
 * The column and the grid resize to their content, so the height follows the number of skills. The
 * skill cell is one constant used twice, as the grid's content and as a second root beside the
 * sheet, so an edit to it reaches both.
 */
import { Box, Column, Grid, Img, Label, Row, Toggle } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { SkillIcon, Stars } from './_Fashion.tsx';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Shared by the sections of the column, and leaves 30 on each side of the 670 wide sheet.
 */
const WIDTH = 610;
/**
 * Two cells and the gap fill the column exactly: 2 * 299 + 12 = 610. The grid starts one cell
 * high, at 108, and then follows its content.
 */
const ITEM: [number, number] = [299, 108];

/**
 * The quality frame and the portrait share a centre: 16 + 196 / 2 and 26 + 176 / 2 both give 114.
 * The flag, stars and bullet sit together under nd_worn, apart from the name and portrait, so one
 * node can hide them as a group.
 */
const Worn = (
  <Box name="nd_head" frame="ui/inset" size={[WIDTH, 236]}>
    <Img name="img_quality" frame="fashionSkillFightQuality_1" sliced size={[196, 204]} left={16} />
    <Img name="img_role" frame="fashion_role_icon_0" size={[176, 176]} left={26} />
    <Label name="lb_fashionName" size={36} tone="brown" align="left" left={234} right={16} top={22} />
    <node name="nd_worn" left={234} right={0} top={76} bottom={16}>
      <Box name="img_flagBg" frame="fashion_flagBg_Fire" size={[104, 44]} left={0} top={0}>
        <Img name="icon_flag" frame="attr_icon_Fire" size={[38, 38]} />
      </Box>
      <Stars side={36} left={0} bottom={18} />
      <SkillIcon name="FashionSkillIconBullet" side={96} right={34} top={2} />
      <Label text="专属" size={24} tone="soft" right={34} bottom={4} width={96} />
    </node>
  </Box>
);

/**
 * The state label and the toggle share a fixed 170 wide node, so the row places them as one block
 * opposite the caption. The label starts as "off", and its text has to be kept in step with the
 * toggle.
 */
const Switch = (
  <Row name="nd_switch" size={[WIDTH, 72]} justify="between" padding={[0, 10, 0, 16]}>
    <Label text="展示时装技能" size={28} tone="brown" align="left" width={300} />
    <node size={[170, 72]}>
      <Label name="lb_switch" text="关" size={28} tone="soft" align="right" left={0} width={50} />
      <Toggle name="btn_switch" slides right={0} />
    </node>
  </Row>
);

/**
 * The icon ends at 12 + 84 = 96, and both labels start 12 further on, at 108.
 */
const SkillCharge = (
  <Box
    name="PrefabUI_FashionSkillBattlePreviewItem"
    frame="ui/sheet"
    size={ITEM}
    components={{ PrefabUI_FashionSkillBattlePreviewItem: {} }}
  >
    <SkillIcon name="FashionSkillIcon" side={84} left={12} />
    <Label name="lb_name" size={25} tone="brown" align="left" left={108} right={8} top={20} />
    <Label name="lb_cd" size={28} tone="orange" align="left" left={108} right={8} bottom={18} />
  </Box>
);

/** During a battle: the worn fashion and the charge of the equipped skills. */
export default (
  <>
    <Sheet
      name="PrefabUI_FashionSkillBattlePreviewPanel"
      size={[670, 900]}
      y={-60}
      around={<node name="nd_bottom" {...WHOLE} />}
    >
      <Column name="nd_content" gap={14} size={[WIDTH, 820]} live components={{ Layout: { resize: 'container' } }}>
        {Worn}
        {Switch}
        <Label text="时装技能" size={30} tone="brown" width={WIDTH} />
        <Grid
          name="nd_skills"
          columns={2}
          gap={12}
          size={[WIDTH, ITEM[1]]}
          live
          components={{ Layout: { resize: 'container' } }}
        >
          {SkillCharge}
        </Grid>
        <Label name="lb_none" text="未装备时装技能" size={28} tone="soft" width={WIDTH} height={80} />
      </Column>
    </Sheet>
    {SkillCharge}
  </>
);
