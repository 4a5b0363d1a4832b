/*
 * Stacks the looks of a team slot in one node: the plus sign for an empty slot lies under the
 * quality frame and the hero icon.
 */
import { Img } from '#prefab/blocks';

/**
 * Keep this equal to the height of the row in `TeamSlots`, which is also 132.
 */
const SIDE: [width: number, height: number] = [132, 132];

/** A team slot, empty or with a hero. */
export default (
  <node name="PrefabUI_ExploreAddHeroItem" size={SIDE} components={{ PrefabUI_ExploreAddHeroItem: {}, Button: {} }}>
    <Img name="img_slot" frame="ui/slot/grey" sliced size={SIDE} />
    <Img name="img_empty" frame="ui/sign/plus" size={[58, 58]} color={0xb9a27c} />
    <Img name="icon_qualityBg" frame="itemQuality_1" sliced size={SIDE} />
    <Img name="icon_hero" size={[112, 112]} />
  </node>
);
