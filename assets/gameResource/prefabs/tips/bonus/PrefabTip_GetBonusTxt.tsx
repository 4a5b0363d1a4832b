import { Box, Label, Rich } from '#prefab/blocks';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const POP_LAYER = 2;

/** Comes down over the upper edge; the battle hears every touch through it. */
export default (
  <node
    name="PrefabTip_GetBonusTxt"
    size={[750, 1625]}
    components={{ Widget: WHOLE, PrefabTip_GetBonusTxt: { layerZIndex: POP_LAYER, ignoreAnima: true } }}
  >
    <node size={[640, 130]} top={140}>
      <Box name="nd_show" frame="ui/shade" size={[640, 128]}>
        <Label name="lb_name" size={34} tone="gold" top={16} width={600} />
        <Rich name="rt_effect" size={26} tone="white" align="center" width={600} bottom={20} />
      </Box>
    </node>
  </node>
);
