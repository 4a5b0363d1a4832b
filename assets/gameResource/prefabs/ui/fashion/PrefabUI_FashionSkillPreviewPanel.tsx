/*
 * Shows a fashion's skill in action: a framed battle zone on top, the skill and bullet with their
 * texts beneath, and a row of four tabs outside the sheet. The tabs are passed through the sheet's
 * around slot, so they are not part of its content.
 */
import { Box, Img, Label, Rich, Row } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { SkillIcon } from './_Fashion.tsx';

/**
 * Four tabs and their gaps take 4 * 104 + 3 * 16 = 464 of the 560 wide row.
 */
const TAB = 104;
/**
 * The gold frame is 16 larger in both directions, which leaves a border of 8 around the zone. It
 * ends at 56 + 656 = 712, and the skill block starts at 950 - 40 - 170 = 740.
 */
const ZONE: [number, number] = [610, 640];

/**
 * The index goes into the node name, giving tab_0 to tab_3. The selected picture is larger than
 * the normal one, 104 against 92, so it covers it when shown and the normal one need not be
 * hidden.
 */
const Tab = ({ index }: { index: number }) => (
  <node name={`tab_${index}`} size={[TAB, TAB]} components={{ Button: {} }}>
    <Img name="normal" frame="fashionFangIcon_1" size={[TAB - 12, TAB - 12]} />
    <Img name="selected" frame="fashionFangSellectIcon_1" size={[TAB, TAB]} hidden />
  </node>
);

/** A fashion's skill at its highest level: a small battle and its description. */
export default (
  <Sheet
    name="PrefabUI_FashionSkillPreviewPanel"
    title="技能预览"
    size={[670, 950]}
    y={60}
    around={
      <Row name="nd_tabs" gap={16} size={[560, TAB]} y={-558} live>
        {[0, 1, 2, 3].map((index) => (
          <Tab index={index} />
        ))}
      </Row>
    }
  >
    <Box name="nd_fight" frame="ui/dark/gold" size={[ZONE[0] + 16, ZONE[1] + 16]} top={56}>
      <Img name="nd_fightZone" size={ZONE} />
      <Box frame="ui/shade" size={[220, 56]} left={16} bottom={16}>
        <Label name="lb_fashionName" size={30} tone="gold" width={200} />
      </Box>
    </Box>
    <node name="nd_skill" size={[610, 170]} bottom={40}>
      <SkillIcon name="FashionSkillIconSkill" side={104} left={6} top={4} />
      <Label text="Lv.5" size={26} tone="orange" left={6} width={104} top={114} />
      <Label name="lb_skillName" size={32} tone="brown" align="left" left={130} width={320} top={4} />
      <Rich name="rt_skillDesc" size={25} left={130} width={330} y={-30} />
      <SkillIcon name="FashionSkillIconBullet" side={104} right={14} top={4} />
      <Label text="专属子弹" size={24} tone="soft" right={4} width={124} top={116} />
    </node>
  </Sheet>
);
