/*
 * Shows a map's icon on a quality frame, with its level at the upper left and the number at the
 * lower right; the selection tick starts hidden.
 */
import { Img, Label } from '#prefab/blocks';

/**
 * Fits the list's height of 164.
 */
const SIDE: [width: number, height: number] = [124, 124];

/** A cell for a treasure map that the player owns. */
export default (
  <node name="PrefabUI_ExploreUseItem" size={SIDE} components={{ PrefabUI_ExploreUseItem: {}, Button: {} }}>
    <Img name="icon_quality" frame="itemQuality_2" sliced size={SIDE} />
    <Img name="icon_item" size={[92, 92]} />
    <Label name="lb_level" size={22} align="left" left={10} top={8} />
    <Label name="lb_num" size={22} align="right" right={10} bottom={8} />
    <Img name="img_select" frame="ui/check/on" size={[42, 42]} right={-4} top={-4} hidden />
  </node>
);
