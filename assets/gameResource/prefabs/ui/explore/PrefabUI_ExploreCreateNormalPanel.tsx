/*
 * Lays out the difficulty tabs, the level switcher, the reward preview, the duration and the cost
 * on an area of the shared `CONTENT` size. The tabs come from a list of captions, and their index
 * becomes part of the node names. The right-hand level button holds a blue and a grey background
 * in the same place, both visible at first, under one arrow.
 */
import { Badge, Box, IconButton, Img, ItemIcon, Label, Row } from '#prefab/blocks';
import { CONTENT, Duration, RewardPreview } from './_preview.tsx';

/**
 * Three tabs of 204 fill the row of 612 exactly, so a wider tab or a fourth one would no longer
 * fit.
 */
const TAB: [width: number, height: number] = [204, 88];
/**
 * The order fixes the node names: the first caption gets "btn_difficulty0" and
 * "nd_redDifficulty0", the last one ends in 2.
 */
const DIFFICULTIES = ['普通难度', '精英难度', '大师难度'];

/** The settings of a normal exploration: difficulty and level. */
export default (
  <node
    name="PrefabUI_ExploreCreateNormalPanel"
    size={CONTENT}
    components={{ PrefabUI_ExploreCreateNormalPanel: { ignoreAnima: true } }}
  >
    <Row size={[612, TAB[1]]} top={6}>
      {DIFFICULTIES.map((text, i) => (
        <node name={`btn_difficulty${i}`} size={TAB} components={{ Button: { pressScale: 0.97 } }}>
          <Img name="icon_tab" frame="explore_difficulty_dark2" sliced size={TAB} />
          <Label name="lb_tab" text={text} size={29} width={180} outline={3} />
          <Badge name={`nd_redDifficulty${i}`} right={4} top={-6} hidden />
        </node>
      ))}
    </Row>
    <Box frame="ui/inset" size={[612, 104]} top={114}>
      <IconButton name="btn_switchLvLeft" sign="left" left={16} />
      <Row gap={10} size={[320, 60]} live>
        <Label text="探险等级:" size={31} tone="brown" />
        <Label name="lb_level" text="Lv.10" size={36} tone="orange" />
      </Row>
      <node name="btn_switchLvRight" size={[76, 84]} right={16} components={{ Button: {} }}>
        <Img name="img_switchLvRight" frame="ui/round/blue" size={[76, 84]} />
        <Img name="img_switchLvGray" frame="ui/round/grey" size={[76, 84]} />
        <Img frame="ui/sign/right" size={[46, 46]} y={4} />
      </node>
    </Box>
    <RewardPreview top={240} />
    <Duration top={366} />
    <Row name="nd_cost" gap={6} size={[290, 60]} right={20} top={360} live>
      <ItemIcon size={[56, 56]} outline />
      <Label name="lb_has" text="0" size={30} outline={2} />
      <Label name="lb_required" text="/10" size={30} tone="brown" />
    </Row>
  </node>
);
