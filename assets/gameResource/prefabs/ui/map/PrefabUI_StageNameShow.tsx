/*
 * Covers the screen with an input-blocking node and places the chapter's ribbon over a soft glow
 * in the centre.
 */
import { Img, Ribbon } from '#prefab/blocks';
import { LAYERS } from '#prefab/look';

/**
 * Zero insets on all sides, used both to place nodes and as the settings of the root's Widget.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** The chapter's name, shown while the heroes enter its camp. */
export default (
  <node
    name="PrefabUI_StageNameShow"
    size={[750, 1625]}
    {...WHOLE}
    components={{ Widget: WHOLE, PrefabUI_StageNameShow: { layerZIndex: LAYERS.PopLayer, ignoreAnima: true } }}
  >
    <node name="btn_Back" {...WHOLE} components={{ BlockInput: {} }} />
    <node name="tip_show">
      <Img frame="ui/glow" size={[900, 300]} color={0xfff3c0} opacity={150} />
      <Ribbon label="lb_name" text="第1章" font={46} size={[600, 100]} />
    </node>
  </node>
);
