/*
 * Stacks one recruit position from back to front: quality lights, pedestal, hero, particles, then
 * the marks and the shard count. The light beams have their anchor at the bottom, so they rise
 * from the pedestal and keep their foot in place when their height changes. The reveal effect, the
 * extra lights and the recruited ribbon start hidden. The pedestal's swell clip is not set to play
 * on load, so it has to be started from code.
 */
import { Bar, Box, Img, Label, Tag } from '#prefab/blocks';

/**
 * Used for both nd_progress and the bar inside it, so the two stay the same size. NumberChangeComp
 * on nd_progress finds the bar and its label by relative path, so both must remain its direct
 * children.
 */
const BAR: [number, number] = [146, 26];

/** One recruit position of the tavern, with the hero at its centre. */
export default (
  <node name="HeroSummonItem" size={[240, 420]} components={{ HeroSummonItem: {}, Button: { pressScale: 0.97 } }}>
    <Img name="img_light2" frame="heroQualityLight2_1" size={[330, 330]} y={120} />
    <Img name="img_light" frame="heroQualityLight_1" size={[190, 240]} anchor={[0.5, 0]} y={-6} />
    <Img name="light_di" frame="ui/glow" size={[300, 130]} color={0xfff0a0} hidden />
    <Img
      name="img_dizuo"
      frame="heroQualityDizuo_1"
      size={[214, 90]}
      y={-8}
      components={{ ClipAnimation: { clips: ['clip:clips/swell'] } }}
    />
    <Img name="light_ding" frame="heroQualityLight_3" size={[230, 470]} anchor={[0.5, 0]} y={-10} hidden />
    <node name="spine_hero" components={{ SpineDelegateComponent: {} }} />
    <node name="xingxing" y={100} components={{ Particles: { effect: 'particles:particles/shimmer' } }} />
    <Tag name="img_new" text="新" x={84} y={196} />
    <node name="spine_effect" y={90} components={{ Skeleton: { data: 'rig:fx_reveal' } }} hidden />
    <Box name="nd_get" frame="ui/ribbon/red" size={[190, 60]} y={70} angle={-8} hidden>
      <Label text="已招募" size={30} y={4} />
    </Box>
    <Box name="suipian" frame="ui/dark/gold" size={[196, 92]} y={-104}>
      <Img name="icon_partQuality" frame="heroSummPartQuality_1" size={[72, 72]} left={10} />
      <Img name="icon_part" size={[64, 64]} left={14} />
      <Label name="lb_partNum" text="x3" size={38} x={46} width={100} components={{ NumberChangeComp: {} }} />
    </Box>
    <node name="level" size={[220, 50]} y={-180}>
      <node
        name="nd_progress"
        size={BAR}
        x={24}
        components={{ NumberChangeComp: { progressBar: 'node:./pb_part', pbLabel: 'node:./lb_partPb' } }}
      >
        <Bar name="pb_part" kind="green" size={BAR} progress={0.5} />
        <Label name="lb_partPb" size={19} width={130} y={1} />
      </node>
      <Img frame="ui/round/night" size={[54, 58]} x={-75} />
      <Label name="lb_level" size={25} x={-75} y={2} width={46} />
    </node>
  </node>
);
