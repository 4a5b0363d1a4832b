/*
 * Fills the shared gift row with a purchase limit, a price button, a value tag and a red dot.
 * `props` come after `quality`, so a caller can replace the gold, but the children written here
 * win over any in `props`.
 */
import { Badge, Box, Img, Label, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { GiftRow } from '../shop/_GiftRow.tsx';

/**
 * Shared by the three button backgrounds, which lie exactly on top of each other. All start
 * hidden, so one has to be shown for the price to have a button behind it.
 */
const FACE: [number, number] = [188, 84];

/** A gift pack of an activity. */
export const PackRow = (props: NodeProps) => (
  <GiftRow quality="gold" {...props}>
    <Label name="lb_limit" size={22} tone="soft" right={26} top={22} width={188} />
    <node name="nd_right" size={FACE} right={26} bottom={24}>
      <Box name="img_freeBg" frame="ui/button/teal" size={FACE} hidden />
      <Box name="img_lightBg" frame="ui/button/gold" size={FACE} hidden />
      <Box name="img_darkBg" frame="ui/button/grey" size={FACE} hidden />
      <Row name="nd_price" gap={6} size={[176, 70]} y={4} live>
        <Img name="btn_videoAd" frame="television" size={[42, 42]} hidden />
        <Img name="icon_costItem" frame="itemOutLineIcon_2" size={[42, 42]} hidden />
        <Label name="lb_price" size={30} />
      </Row>
    </node>
    <Box name="nd_chaozhi" frame="ui/tag/red" size={[158, 56]} angle={8} left={262} top={-16} hidden>
      <Row gap={6} size={[150, 40]} live>
        <Label text="超值" size={22} tone="gold" />
        <Label name="lb_czNum" text="1600%" size={22} />
      </Row>
    </Box>
    <Badge name="red" right={-2} top={-4} hidden />
  </GiftRow>
);
