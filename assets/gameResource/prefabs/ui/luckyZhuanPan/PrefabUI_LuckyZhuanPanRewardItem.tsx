import { Img, ItemIcon, Rays } from '#prefab/blocks';

/** Size of a slot's highlight, which reaches from the centre of the wheel to its rim. */
const LIGHT: [width: number, height: number] = [210, 302];
/** Distance from the centre of the wheel to the prize. */
const PRIZE_RADIUS = 218;
const ICON = 108;

/** A slot of the wheel. It is upright when it is at the top. */
export default (
  <node
    name="PrefabUI_LuckyZhuanPanRewardItem"
    size={[200, 2 * LIGHT[1]]}
    components={{ PrefabUI_LuckyZhuanPanRewardItem: {} }}
  >
    <node name="nd_select" size={LIGHT} y={LIGHT[1] / 2}>
      <Img
        name="img_select"
        frame="scene/wheel/light"
        size={LIGHT}
        components={{ AlphaAnimComp2D: { startAlpha: 0.5, endAlpha: 1 } }}
        hidden
      />
    </node>
    <node name="nd_bigAward" size={[ICON, ICON]} y={PRIZE_RADIUS} hidden>
      <Img
        name="spine_bigAward1"
        frame="ui/glow"
        size={[230, 230]}
        color={0xfff6a0}
        components={{ AlphaAnimComp2D: { startAlpha: 0.5, endAlpha: 1 } }}
      />
      <Rays name="spine_bigAward2" size={[190, 190]} color={0xffffff} speed={20} />
    </node>
    <ItemIcon size={[ICON, ICON]} y={PRIZE_RADIUS} counted tip />
    <node
      name="star"
      y={PRIZE_RADIUS}
      components={{ Particles: { effect: 'particles:particles/stars', playOnLoad: false } }}
      hidden
    />
  </node>
);
