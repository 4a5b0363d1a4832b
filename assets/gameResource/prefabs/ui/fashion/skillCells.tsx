/*
 * Defines the cells of the skill screen: a slot, the details of a slot, and a group of skills that
 * can be equipped. The last two wrap their rows in a column that grows with its content, and refer
 * to the row by Use. These constants are evaluated as the module loads, so a row must be declared
 * before the cell that uses it, or loading fails with a ReferenceError.
 */
import { Badge, Box, Button, Column, Img, Label, Rich, Use } from '#prefab/blocks';
import type { Children } from '#prefab/node';
import { SkillIcon } from './_Fashion.tsx';
import { Pips } from './_Pips.tsx';

/**
 * Three slots with two gaps of 12 fill the 690 wide row of the skill panel: 3 * 222 + 2 * 12 =
 * 690.
 */
const SLOT: [number, number] = [222, 172];
/**
 * The width of a detail cell and of a candidate group, equal to that of the row of slots above
 * them.
 */
const WIDTH = 690;

/** A column whose height follows the skills in it. */
const Skills = ({ width, x = 0, children }: { width: number; x?: number; children: Children }) => (
  <Column name="nd_skills" gap={8} size={[width, 250]} x={x} live components={{ Layout: { resize: 'container' } }}>
    {children}
  </Column>
);

/**
 * The empty and the full look have the same size and lie on each other, so one of them is to be
 * shown. The number, pips, selection frame and badge stand outside both and work with either. The
 * frame is 12 larger than the slot, a rim of 6 on each side.
 */
export const SlotCell = (
  <Box
    name="PrefabUI_FashionSkillPosItem"
    frame="ui/sheet"
    size={SLOT}
    components={{ PrefabUI_FashionSkillPosItem: {}, Button: {} }}
  >
    <node name="nd_empty" size={SLOT}>
      <Img frame="ui/sign/plus" size={[64, 64]} y={16} color={0xb08f58} />
    </node>
    <node name="nd_full" size={SLOT}>
      <Img name="icon_flag" frame="attr_bigFlag_Fire" size={[76, 76]} top={10} />
      <Box name="img_flagBg" frame="fashion_flagBg_Fire" size={[150, 38]} top={90}>
        <Label name="lb_flag" size={23} width={130} />
      </Box>
    </node>
    <Box frame="ui/shade" size={[38, 38]} left={8} top={8}>
      <Label name="lb_pos" size={24} />
    </Box>
    <Pips name="nd_pips" bottom={14} />
    <Img name="img_selected" frame="fashion_qualityBg3_3" sliced size={[SLOT[0] + 12, SLOT[1] + 12]} />
    <Badge name="nd_red" right={-4} top={-6} />
  </Box>
);

/**
 * Holds a skill with its text, or a lower box saying that there is no effect. The text starts at
 * 108, 16 after the icon's edge at 4 + 88 = 92, and ends at 532 of 540.
 */
const Description = (
  <node name="PrefabUI_FashionSkillDescItem" size={[540, 130]} components={{ PrefabUI_FashionSkillDescItem: {} }}>
    <node name="nd_skill" size={[540, 100]}>
      <SkillIcon name="FashionSkillIcon" side={88} left={4} />
      <Rich name="rt_desc" size={24} left={108} width={424} />
    </node>
    <Box name="nd_empty" frame="ui/inset" size={[540, 62]}>
      <Label text="暂无效果" size={24} tone="soft" />
    </Box>
  </node>
);

/**
 * The flag and the plus sign share the centre x = -274. The flag reaches to -274 + 52 = -222, and
 * the column, 540 wide around x = 64, runs from -206 to 334, inside the half width of 345.
 */
export const SlotDetail = (
  <Box
    name="PrefabUI_FashionSkillPosDetailItem"
    frame="ui/sheet"
    size={[WIDTH, 274]}
    components={{ PrefabUI_FashionSkillPosDetailItem: {} }}
  >
    <Img name="img_empty" frame="ui/sign/plus" size={[64, 64]} x={-274} color={0xb08f58} />
    <Box name="img_flagBg" frame="fashion_flagBg_Fire" size={[104, 104]} x={-274}>
      <Img name="icon_flag" frame="attr_bigFlag_Fire" size={[84, 84]} />
    </Box>
    <Skills width={540} x={64}>
      <Use of={Description} name="skill" />
    </Skills>
  </Box>
);

/**
 * The button starts at 670 - 4 - 126 = 540, 6 after the end of the description at 108 + 426 = 534.
 * A wider button needs a narrower text.
 */
const BUTTON: [number, number] = [126, 74];

/**
 * The three buttons share one place, so one is to be shown at a time. The flag is centred under
 * the icon: its x is 10 + 44 - 335 = -281. The line lies 5 above the row, inside the gap of 8 that
 * the column leaves between rows, so it separates a row from the one before.
 */
const Candidate = (
  <node name="PrefabUI_FashionSkillEquipItem" size={[670, 130]} components={{ PrefabUI_FashionSkillEquipItem: {} }}>
    <SkillIcon name="FashionSkillIcon" side={88} left={10} />
    <Box name="img_flagBg" frame="fashion_flagSmallBg_Fire" size={[58, 30]} x={-281} y={-42}>
      <Img name="icon_flag" frame="attr_icon_Fire" size={[28, 28]} />
    </Box>
    <Rich name="rt_desc" size={24} left={108} width={426} />
    <Button name="btn_equip" kind="gold" text="装备" size={BUTTON} right={4} />
    <Button name="btn_equip_grey" kind="grey" text="装备" size={BUTTON} right={4} />
    <Button name="btn_takeOff" text="卸下" size={BUTTON} right={4} />
    <Img name="img_line" frame="ui/line" size={[640, 3]} top={-5} />
  </node>
);

/**
 * The column is 20 narrower than the box, which leaves a margin of 10 on both sides of the
 * candidates.
 */
export const CandidateGroup = (
  <Box
    name="PrefabUI_FashionSkillEquipItem2"
    frame="ui/sheet"
    size={[WIDTH, 150]}
    components={{ PrefabUI_FashionSkillEquipItem2: {} }}
  >
    <Skills width={670}>
      <Use of={Candidate} name="skill" />
    </Skills>
  </Box>
);

/**
 * Exports the cells as roots of their own, the nested rows included, while the skill panel takes
 * three of them by their named exports.
 */
export default (
  <>
    {SlotCell}
    {Description}
    {SlotDetail}
    {Candidate}
    {CandidateGroup}
  </>
);
