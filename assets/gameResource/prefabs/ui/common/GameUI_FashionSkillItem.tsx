/*
 * Stacks the glow, quality plate, icon and charge bar of one skill; the glow pulses from load but
 * stays unseen while hidden.
 */
import { Bar, Img } from '#prefab/blocks';

/**
 * Plate and bar share this width, and the icon is 8 smaller. Of the height of 80, the plate takes
 * 62 and the bar 14, leaving 4 between them.
 */
const SIDE = 62;

/** A fashion skill's battle button with its charge. It glows when ready. */
export default (
  <node name="GameUI_FashionSkillItem" size={[SIDE, 80]} components={{ GameUI_FashionSkillItem: {} }}>
    <Img
      name="sp"
      frame="ui/glow"
      size={[78, 78]}
      y={9}
      color={0xffe28a}
      components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
      hidden
    />
    <Img name="icon_bg" frame="fashionSkillQuality_3" size={[SIDE, SIDE]} top={0} />
    <Img name="icon" frame="fashionSkillIcon_1" size={[SIDE - 8, SIDE - 8]} top={4} />
    <Bar name="pb_cd" kind="green" size={[SIDE, 14]} progress={0} bottom={0} />
  </node>
);
