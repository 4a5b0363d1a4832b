const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const GUIDE_LAYER = 4;

/** Dust and hammering over a building that opens. */
export default (
  <node
    name="PrefabTip_SysOpen"
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      BlockInput: {},
      PrefabTip_SysOpen: { layerZIndex: GUIDE_LAYER, ignoreAnima: true },
    }}
  >
    <node name="sp_unlock" scale={2.2} components={{ SpineDelegateComponent: { data: 'rig:fx_unlock' } }} />
  </node>
);
