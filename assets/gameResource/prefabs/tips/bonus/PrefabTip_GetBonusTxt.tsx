import { Box, Column, Label, Rich } from '#prefab/blocks';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const POP_LAYER = 2;

/** A banner that slides in from the top with the bonus just gained. Touches pass through to the battle. */
export default (
  <node
    name="PrefabTip_GetBonusTxt"
    size={[750, 1625]}
    components={{ Widget: WHOLE, PrefabTip_GetBonusTxt: { layerZIndex: POP_LAYER, ignoreAnima: true } }}
  >
    <node size={[640, 146]} top={140}>
      <Box name="nd_show" frame="ui/shade" size={[640, 146]}>
        <Column gap={6} size={[600, 146]} live>
          <Label name="lb_name" size={34} tone="gold" width={600} />
          <Rich name="rt_effect" size={26} tone="white" align="center" width={600} lineHeight={34} />
        </Column>
      </Box>
    </node>
  </node>
);
