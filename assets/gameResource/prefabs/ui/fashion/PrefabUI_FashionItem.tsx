/*
 * Builds the cell for one fashion, which the fashion panel also places in its list. The lock, the
 * worn tag, the selection frame and the red badge follow the picture as separate named nodes, so
 * each state can be toggled without touching the others.
 */
import { Badge, Box, Img, Label } from '#prefab/blocks';
import { Stars } from './_Fashion.tsx';

/**
 * The selection frame is 172 by 196, which leaves a rim of 7 on each side of this size; change the
 * two together.
 */
const SIZE: [number, number] = [158, 182];

export default (
  <node name="PrefabUI_FashionItem" size={SIZE} components={{ PrefabUI_FashionItem: {}, Button: {} }}>
    <Img name="icon_qualityBg" frame="fashion_qualityBg_3" sliced size={SIZE} />
    <Img name="icon_fashion" size={[124, 124]} y={18} />
    <Stars side={26} bottom={18} />
    <Box name="nd_lock" frame="ui/shade" size={[56, 56]} y={18} opacity={210}>
      <Img frame="ui/lock" size={[40, 40]} />
    </Box>
    <Box name="nd_wearing" frame="ui/tag/green" size={[92, 42]} top={-6}>
      <Label text="穿戴中" size={21} />
    </Box>
    <Img name="img_selected" frame="fashion_qualityBg3_3" sliced size={[172, 196]} />
    <Badge name="nd_red" right={-4} top={-6} />
  </node>
);
