/*
 * Builds one square cell in which all states are stacked: three backgrounds, the whole balloon and
 * its burst form, a tick and an effect. The whole balloon starts visible, while the scraps, the
 * tick and the effect start hidden. `look` picks both the balloon picture and the tint of the
 * scraps, so a burst balloon keeps its colour: look 2 gives "balloon3" and the third colour of
 * RUBBER.
 */
import { Img } from '#prefab/blocks';

/**
 * Exported because the draw panel works out the size of its grid from it; a change here resizes
 * the field there too.
 */
export const CELL = 160;
const WHOLE: [number, number] = [CELL, CELL];
/** Colours of the four balloons, for tinting their scraps. */
const RUBBER = [0xf2464e, 0x4a9bf8, 0xffb52a, 0xa468f2];

/** A cell of the ball's draw: empty, a balloon, or a burst one. */
export const Balloon = ({ name, look }: { name: string; look: 0 | 1 | 2 | 3 }) => (
  <node name={name} size={WHOLE} components={{ PrefabUI_WuhuiChoujiangItem: {}, Button: { pressScale: 0.94 } }}>
    <Img name="img_state1" frame="scene/ball/locked" sliced size={WHOLE}>
      <Img frame="ui/lock" size={[56, 56]} opacity={80} />
    </Img>
    <Img name="img_state2" frame="scene/ball/ready" sliced size={WHOLE} />
    <Img name="img_state3" frame="scene/ball/opened" sliced size={WHOLE} />
    <node name="nd_qiu" size={WHOLE}>
      <Img name="img_qiu1" frame={`scene/ball/balloon${look + 1}`} size={[142, 142]} anchor={[0.5, 0]} y={-70} />
      <node name="img_qiu2" size={WHOLE} hidden>
        <Img frame="scene/ball/string" x={-4} y={-36} />
        <Img name="img_qiu2_1" frame="scene/ball/rag1" color={RUBBER[look]} x={-26} y={10} />
        <Img name="img_qiu2_2" frame="scene/ball/rag2" color={RUBBER[look]} anchor={[0.1, 0.1]} y={-16} angle={35} />
      </node>
    </node>
    <Img name="img_get" frame="ui/sign/tick" size={[64, 64]} color={0x6fe07a} right={8} bottom={8} hidden />
    <node name="sp_normal" components={{ Skeleton: { data: 'rig:fx_pop' } }} hidden />
  </node>
);

/**
 * The standalone prefab needs some look and takes the first; the draw panel uses Balloon directly
 * to give its cells different ones.
 */
export default <Balloon name="PrefabUI_WuhuiChoujiangItem" look={0} />;
