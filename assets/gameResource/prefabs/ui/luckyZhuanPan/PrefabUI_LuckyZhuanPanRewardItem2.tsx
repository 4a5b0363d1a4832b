/*
 * Lays out one reward as a column: a 96-high button at the top and a label in the 36 units that
 * remain of the 132. The glow, the light strip inside its clipping box and the ticked overlay all
 * start hidden, so the plain state is just the framed icon with its count.
 */
import { Box, Img, ItemIcon, Label } from '#prefab/blocks';

/**
 * Both the width of this node and an exported spacing. The button is 92 wide, so items placed STEP
 * apart keep 5 units between their buttons.
 */
export const STEP = 97;
/**
 * Shared by the icon and the ticked overlay, so that the overlay covers the icon exactly.
 */
const ICON: [number, number] = [80, 80];

/** A reward for a total number of draws. */
export default (
  <node
    name="PrefabUI_LuckyZhuanPanRewardItem2"
    size={[STEP, 132]}
    components={{ PrefabUI_LuckyZhuanPanRewardItem2: {} }}
  >
    <node name="btn_item" size={[92, 96]} top={0} components={{ Button: {} }}>
      <Img
        name="spine_canReward"
        frame="ui/glow"
        size={[134, 134]}
        color={0xffd45a}
        components={{ AlphaAnimComp2D: { startAlpha: 0.45, endAlpha: 1 } }}
        hidden
      />
      <node name="nd_item" size={ICON} components={{ RotaComp2D: {} }}>
        <ItemIcon size={ICON} framed counted />
        <Box name="nd_mask" size={[72, 72]} clip hidden>
          <Img name="img_light" frame="ui/glow" size={[44, 130]} angle={45} />
        </Box>
      </node>
      <Box name="nd_gotReward" size={ICON} hidden>
        <Img name="img_mask" frame="ui/white" size={[74, 74]} color={0x1a1230} opacity={120} />
        <Img name="img_lingqu" frame="ui/sign/tick" size={[50, 50]} />
      </Box>
    </node>
    <Label name="lb_totalCOunt" size={24} bottom={6} width={90} />
  </node>
);
