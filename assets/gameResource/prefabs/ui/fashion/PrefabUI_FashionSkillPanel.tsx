/*
 * Lays out the screen for equipping fashion skills: the figure above, and below it a card with a
 * row of slots. Under the slots, two nodes fill the same area, one with the details of the slots
 * and one with the skills to choose from, so they are alternatives and must not be shown together.
 * The cells come from the shared cell module and are placed through Use under short names.
 */
import { Box, Dim, IconButton, Img, Label, Page, Row, Scroll, Use } from '#prefab/blocks';
import { Figure, Sky, Stars } from './_Fashion.tsx';
import { Pips } from './_Pips.tsx';
import { CandidateGroup, SlotCell, SlotDetail } from './skillCells.tsx';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const FOOT = 6;
/**
 * Used for the card, the background and the lower edge of the figure's area, which starts at 6 +
 * 900 = 906.
 */
const CARD = 900;
/**
 * Shared by btn_return and btn_back, which therefore cover each other; one has to be hidden. The
 * buttons reach up to 28 + 96 = 124, just below the 130 that both content areas leave free at the
 * bottom.
 */
const BACK = { left: 30, bottom: 28, size: [96, 96] as [number, number] };

/**
 * The default name and the flag with the fashion's name occupy the same strip at the top, so one
 * of them is meant to show at a time.
 */
const Show = (
  <node name="nd_show" {...WHOLE} bottom={FOOT + CARD}>
    <Figure scale={1.2} />
    <node name="spine_lvup" y={-90} scale={2.4} components={{ Skeleton: { data: 'rig:fx_lvup' } }} hidden />
    <Label name="lb_defaultName" text="勇者经典款" size={36} top={54} />
    <Box name="img_flagBg" frame="fashion_flagBg_Fire" size={[330, 62]} top={44}>
      <Img name="icon_flag" frame="attr_icon_Fire" size={[46, 46]} left={16} />
      <Label name="lb_fashionName" size={34} width={230} x={18} />
    </Box>
    <Stars name="sc_star" side={44} top={118} />
    <IconButton name="btn_rule" sign="question" right={24} top={36} />
  </node>
);

/** The three skill slots, and the skills that can be equipped in them. */
export default (
  <Page name="PrefabUI_FashionSkillPanel" show="HideOther" back={false}>
    <Dim opacity={255} />
    <Sky card={CARD} />
    {Show}
    <Box name="nd_card" frame="ui/window" left={10} right={10} bottom={FOOT} height={CARD}>
      <Row name="skillPosList" gap={12} size={[690, 172]} top={30} live>
        <Use of={SlotCell} name="slot" />
      </Row>
      <node name="nd_skillDetail" {...WHOLE} top={216} bottom={130}>
        <Scroll name="skillDetailList" align="center" gap={10} padding={[4, 0, 10, 0]} {...WHOLE}>
          <Use of={SlotDetail} name="slotDetail" />
        </Scroll>
      </node>
      <node name="nd_equipFashionSkill" {...WHOLE} top={216} bottom={130}>
        <Label name="lb_posName" size={30} tone="brown" align="left" left={34} top={4} width={300} />
        <Pips name="skillNumList" right={34} top={12} />
        <Label name="lb_emptySkill" text="暂无技能!" size={30} tone="soft" />
        <Scroll name="fashionSkillList" align="center" gap={10} padding={[4, 0, 10, 0]} {...WHOLE} top={50}>
          <Use of={CandidateGroup} name="group" />
        </Scroll>
      </node>
      <IconButton name="btn_return" sign="back" {...BACK} />
      <IconButton name="btn_back" sign="back" {...BACK} />
    </Box>
  </Page>
);
