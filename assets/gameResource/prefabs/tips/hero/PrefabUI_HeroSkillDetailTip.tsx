/*
 * Shows a hero's skill: icon, type and name stay at the top, while the base effect, the later
 * stages and the mastery bonus scroll below them. Locked and unlocked nodes lie on the same spot
 * in each stage row, with the unlocked ones visible at first. Background, note and description
 * therefore have to change together, or the texts overlap. The prerequisites of the mastery bonus
 * open as a hidden overlay on top of the window.
 */
import { Box, Button, Dim, Grid, Img, Label, Rich, Row, Scroll, Use, Window } from '#prefab/blocks';
import Need from '../bonus/PrefabTip_BulletAdditionItem.tsx';

/**
 * Shared by the blocks in the scroll. The window's 660 less 34 on each side leaves 592, so a block
 * of 580 fits with 12 to spare.
 */
const WIDTH = 580;

/** A row with the effect that a later skill stage adds. */
const Stage = ({ name, lv }: { name: string; lv: string }) => (
  <node name={name} size={[WIDTH, 96]}>
    <Img name="img_bgUnlock" frame="ui/sheet" sliced size={[WIDTH, 96]} />
    <Img name="img_bglock" frame="ui/inset" sliced size={[WIDTH, 96]} hidden />
    <Label name="lb_lv" text={lv} size={32} tone="blue" x={-235} y={12} />
    <Label name="lb_unlock" text="(已激活)" size={19} tone="green" x={-235} y={-20} width={110} />
    <Label name="lb_lock" text="(80级激活)" size={19} tone="soft" x={-235} y={-20} width={110} hidden />
    <Rich name="rt_desc" size={25} width={420} x={60} />
    <Label name="lb_lockDesc" size={25} tone="soft" align="left" width={420} lineHeight={34} wrap x={60} hidden />
  </node>
);

/**
 * The panel blocks input so that a touch on it does not reach the dim behind it, which takes the
 * touches outside. The grid holds a single cell, nd_need, as a start; four cells of 104 with gaps
 * of 18 take 470 of its 540.
 */
const Needs = (
  <node name="nd_skillAdditionTip" left={0} right={0} top={0} bottom={0} hidden>
    <Dim name="btn_backAdditon" touch />
    <Box frame="ui/window" size={[600, 240]} components={{ BlockInput: {} }}>
      <Label text="前置条件：下方任意加成升至3星" size={27} tone="brown" top={40} />
      <Grid name="additionList" columns={4} gap={18} size={[540, 110]} bottom={40} live>
        <Use of={Need} name="nd_need" />
      </Grid>
    </Box>
  </node>
);

/**
 * The number in a stage's node name is one below the level it shows: nd_lvDesc1 is Lv2 and
 * nd_lvDesc2 is Lv3. The bullet icon and the skill icon share one place, and the bullet icon
 * starts hidden.
 */
export default (
  <Window name="PrefabUI_HeroSkillDetailTip" size={[660, 900]} layer="PopLayer" over={Needs}>
    <node size={[130, 130]} left={36} top={36}>
      <Img name="icon_bullet" size={[120, 120]} hidden />
      <Img name="icon_quality" frame="skillQuality_1" size={[124, 124]} />
      <Img name="icon_skill" size={[104, 104]} />
    </node>
    <Label name="lb_skillType" size={25} tone="orange" align="left" left={180} top={36} width={220} />
    <Label name="lb_skillName" size={36} tone="brown" align="left" left={188} top={68} width={400} />
    <Row name="nd_flags" gap={8} justify="start" size={[420, 38]} left={188} top={124} live>
      <Box name="nd_skillFlag" frame="ui/round" size={[74, 36]}>
        <Label name="lb_skillFlag" text="子弹" size={22} outline={2} />
      </Box>
    </Row>
    <Scroll name="sc_desc" gap={12} padding={[6, 0, 10, 0]} top={184} bottom={34} left={34} right={34}>
      <Box name="nd_base" frame="ui/sheet" size={[WIDTH, 96]}>
        <Rich name="rt_skillBase" size={26} width={530} />
        <Row name="nd_skillbaseLock" gap={4} size={[190, 40]} components={{ Widget: { right: 8, bottom: 8 } }}>
          <Img frame="ui/lock" size={[30, 30]} />
          <Label name="lb_baseUnlock" text="(20级解锁)" size={21} tone="red" />
        </Row>
      </Box>
      <Stage name="nd_lvDesc1" lv="Lv2" />
      <Stage name="nd_lvDesc2" lv="Lv3" />
      <Box name="nd_skillAddition" frame="ui/card/gold" size={[WIDTH, 200]}>
        <Label text="精通加成（伙伴在场时有概率出现）" size={24} tone="orange" top={18} width={540} />
        <Img name="icon_bonusQualkity" frame="bulletQuality_2" size={[100, 100]} left={20} top={62} />
        <Img name="icon_bonus" size={[78, 78]} left={31} top={73} />
        <Rich name="rt_additionDesc" size={24} width={320} x={0} y={-20} />
        <Button name="btn_additonShow" kind="blue" text="条件" size={[104, 72]} right={14} top={74} />
      </Box>
    </Scroll>
  </Window>
);
