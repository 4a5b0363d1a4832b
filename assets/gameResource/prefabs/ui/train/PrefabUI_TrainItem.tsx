import { Box, Img, Label } from '#prefab/blocks';
import type { Children } from '#prefab/node';

const HEIGHT = 136;
const WIDTH = 750;
/** Width of the parts that span the whole screen, enough for a tablet. */
const FULL_WIDTH = 1200;

interface TalentProps {
  name: string;
  x: number;
  size: number;
  /** Name prefix of the talent's child nodes. The normal talent's backgrounds have no prefix. */
  part: string;
  value: string;
  colour: 'blue' | 'purple';
}

const Talent = ({ name, x, size, part, value, colour }: TalentProps) => {
  const back = part === 'normal_' ? '' : part;
  return (
    <node name={name} size={[size, size]} x={x} components={{ Button: {} }}>
      <Img
        name={`${part}mask`}
        frame="ui/glow"
        size={[size * 1.9, size * 1.9]}
        color={0xffe28a}
        components={{ ClipAnimation: { clips: ['clip:clips/glimmer'], playOnLoad: true } }}
      />
      <Img name={`${back}back_dark`} frame="ui/round/night" size={[size, size * 1.08]} />
      <Img name={`${back}back_bright`} frame={`ui/round/${colour}`} size={[size, size * 1.08]} />
      <Img name={`${part}icon`} size={[size * 0.62, size * 0.62]} y={4} />
      <Img
        name={`${part}upgrade`}
        frame="ui/sign/up"
        size={[44, 44]}
        color={0x9dffb0}
        x={size * 0.42}
        y={size * 0.34}
        components={{ ClipAnimation: { clips: ['clip:clips/hover'], playOnLoad: true } }}
      />
      <Label name={value} size={25} y={-size * 0.46} />
    </node>
  );
};

/** The chain that runs through all rows; it is lit as far as the talents are learned. */
const Chain = ({ name, light, x, color }: { name: string; light: string; x: number; color: number }): Children => (
  <node name={name} size={[16, HEIGHT]} x={x}>
    <Img frame="ui/white" size={[16, HEIGHT + 2]} color={0x1a1233} opacity={170} />
    <Img name={light} frame="ui/white" size={[10, HEIGHT + 2]} color={color} />
  </node>
);

/** A horizontal marker line: the end of a level, the player's level, or the last learned talent. */
const Line = ({ name, color, height = 6 }: { name: string; color: number; height?: number }) => (
  <Img name={name} frame="ui/white" size={[FULL_WIDTH, height]} color={color} opacity={40 * height} top={0} />
);

export default (
  <node name="PrefabUI_TrainItem" size={[WIDTH, HEIGHT]} components={{ PrefabUI_TrainItem: {} }}>
    <Img name="back_blue" frame="ui/white" size={[FULL_WIDTH, HEIGHT + 1]} color={0x5aa6fb} opacity={52} />
    {Chain({ name: 'nd_line_normal', light: 'line_normal_light', x: -110, color: 0x7cc4ff })}
    {Chain({ name: 'nd_line_special', light: 'line_special_light', x: 200, color: 0xd5a6ff })}
    <Line name="line_grey" color={0xb9b5cc} height={2} />
    <Line name="line_blue" color={0x8ed0ff} />
    <Line name="line_red" color={0xff8a94} />
    <Talent name="normalItem" x={-110} size={100} part="normal_" value="normal_lb_value" colour="blue" />
    <Talent name="specialItem" x={200} size={118} part="special_" value="special_lb_desc" colour="purple" />
    <Box name="nd_level" frame="ui/pill" size={[104, 50]} x={-300} y={42}>
      <Label text="Lv." size={22} tone="gold" align="left" left={12} />
      <Label name="lb_lv" size={26} left={42} width={54} />
    </Box>
    <node name="spine_effect" scale={1.3} components={{ Skeleton: { data: 'rig:fx_success' } }} hidden />
  </node>
);
