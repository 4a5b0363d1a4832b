/*
 * Builds one fund entry: a background with name, intro and remaining labels, a button and an
 * initially hidden badge.
 */
import { Badge, Box, Button, Img, Label } from '#prefab/blocks';

/**
 * The background is 150 high, so the lowest 40 stay uncovered; the pill, from 126 to 168,
 * straddles its edge.
 */
const SIZE: [number, number] = [634, 190];

/** An entry of the fund list. */
export default (
  <node
    name="PrefabUI_FoundationListItem"
    size={SIZE}
    components={{ PrefabUI_FoundationListItem: {}, Button: { pressScale: 0.98 } }}
  >
    <Img name="icon_back" frame="fundationPlaneBgIcon_1" size={[634, 150]} top={0} />
    <Label name="lb_name" size={38} align="left" left={30} top={20} />
    <Label name="lb_intro" size={22} align="left" left={30} top={76} width={330} />
    <Box name="img_titleBg" frame="ui/pill" size={[290, 42]} left={24} top={126}>
      <Label name="lb_time" size={21} width={270} />
    </Box>
    <Button name="btn_go" kind="gold" text="前往" size={[150, 74]} right={24} bottom={4} />
    <Badge name="red" right={-4} top={-6} hidden />
  </node>
);
