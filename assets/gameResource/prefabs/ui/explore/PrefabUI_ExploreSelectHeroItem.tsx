/*
 * Draws a hero card with its power and a tick mark, and keeps a cover for busy heroes hidden on
 * top. The cover comes last in the node, so it lies over the icon, the power and the tick mark.
 */
import { Box, Img, Label, Row } from '#prefab/blocks';

/**
 * Also the size of the cover, which reuses the card's background frame in a dark tint, so that the
 * shading keeps the card's outline.
 */
const CARD: [width: number, height: number] = [142, 178];

/** A hero in the team chooser; unavailable while already exploring. */
export default (
  <node
    name="PrefabUI_ExploreSelectHeroItem"
    size={CARD}
    components={{ PrefabUI_ExploreSelectHeroItem: {}, Button: {} }}
  >
    <Img name="icon_qualityBg" frame="hero_quality_bg_1" sliced size={CARD} />
    <Img name="icon_hero" size={[124, 124]} y={18} />
    <Row gap={2} size={[130, 34]} bottom={10}>
      <Img frame="flexed-biceps" size={[28, 28]} />
      <Label name="lb_heroZhanLi" text="0" size={24} width={88} />
    </Row>
    <node name="img_toggleBg" size={[46, 46]} right={-2} top={-2}>
      <Img frame="ui/check/off" size={[46, 46]} />
      <Img name="img_toggle" frame="ui/check/on" size={[46, 46]} />
    </node>
    <node name="nd_exploring" size={CARD} hidden>
      <Img name="icon_mask" frame="hero_quality_bg_1" sliced size={CARD} color={0x2a2044} opacity={190} />
      <Box frame="ui/pill" size={[116, 46]}>
        <Label text="派遣中" size={25} tone="gold" />
      </Box>
    </node>
  </node>
);
