/*
 * Draws one exploration as a card with an empty "nd_scene" area for the landscape, the remaining
 * time and the action buttons. That area measures 664 by 186, the same as the stage of the
 * exploration scenes. The claim button starts hidden, while retreat and speed-up start visible.
 */
import { Box, Button, Img, Label, Row } from '#prefab/blocks';

/**
 * The card itself is 18 lower than the row, which leaves room for the title banner to overlap its
 * upper edge.
 */
const ROW: [width: number, height: number] = [696, 330];
/**
 * The claim button sets its own size and font after spreading these, and would lose them if the
 * spread came last. Retreat sits at 18 + 176 + 10 = 204 from the right, 10 away from speed-up.
 */
const BUTTON = { size: [176, 80] as [number, number], font: 28, bottom: 18 };

/** A row for one exploration, in progress or ready to claim. */
export default (
  <node name="PrefabUI_ExploreTaskItem" size={ROW} components={{ PrefabUI_ExploreTaskItem: {} }}>
    <Box frame="ui/card/gold" size={[ROW[0], ROW[1] - 18]} bottom={0}>
      <node name="nd_scene" size={[664, 186]} top={14} />
      <Row name="nd_time" gap={8} size={[230, 64]} left={22} bottom={28}>
        <Img frame="ui/hourglass" size={[38, 38]} />
        <Label name="lb_time" size={30} tone="brown" width={170} align="left" />
      </Row>
      <Button name="btn_quit" kind="red" text="撤退" right={204} {...BUTTON} />
      <Button name="btn_quick" kind="blue" icon="itemIcon_17" text="加速" right={18} {...BUTTON} />
      <Button name="btn_finish" kind="gold" text="领取奖励" {...BUTTON} size={[320, 84]} font={33} hidden>
        <Label text="领取奖励" size={33} y={4} />
        <node name="nd_light" size={[300, 66]} y={4} components={{ Mask: {} }}>
          <Img name="img_light" frame="ui/sheen" size={[60, 120]} x={-190} angle={-20} opacity={190} />
        </node>
      </Button>
    </Box>
    <Img name="img_title" frame="explore_titleBg_2" sliced size={[400, 70]} top={-2} />
    <Row gap={12} size={[330, 46]} top={6} live>
      <Label name="lb_name" size={28} />
      <Label name="lb_level" size={25} tone="gold" />
    </Row>
  </node>
);
