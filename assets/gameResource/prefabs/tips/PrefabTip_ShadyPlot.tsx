const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const GUIDE_LAYER = 4;

/** A curtain before a change of scene. Closing all panels leaves it: that happens behind it. */
export default (
  <node
    name="PrefabTip_ShadyPlot"
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      BlockInput: {},
      Tip_ShadyPlot: { layerZIndex: GUIDE_LAYER, ignoreAnima: true },
    }}
  >
    <node name="back" {...WHOLE} color={0x0c0820} components={{ Widget: WHOLE, Sprite: { frame: 'frame:ui/white' } }} />
  </node>
);
