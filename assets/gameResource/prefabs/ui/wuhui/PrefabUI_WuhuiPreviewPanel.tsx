/*
 * Builds the static layout of the preview: a clipped poster on a purple frame, with a countdown
 * box below. Inside the poster siblings are listed from back to front: the ballroom, the balloons,
 * the dancers, the confetti and the slogan. The larger middle dancer is last in its table, so it
 * is drawn over the two at the sides. `btn_go` starts hidden and stands in the same place as
 * `nd_time`, so the two are meant to be shown in turn.
 */
import { Box, Button, Img, Label } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * The back picture is 1291 high, so the poster clips it to 660. It ends at 66 + 660 = 726, and the
 * countdown box begins at 900 - 34 - 112 = 754; a taller poster soon runs into it.
 */
const POSTER: [width: number, height: number] = [596, 660];

/**
 * Width of the frame that shows around the poster. It is added on both sides and taken off the top
 * once, which keeps the two centred: 620 by 684 at top 54.
 */
const RIM = 12;

/** Rig, position and size of each dancer. */
const DANCERS = [
  ['heroBigShow_3', -180, 0.62],
  ['heroBigShow_11', 180, 0.62],
  ['heroBigShow_0', 0, 0.78],
] as const;
/** Picture, position and size of each balloon. */
const BALLOONS = [
  [1, -226, 190, 110],
  [3, -128, 110, 84],
  [2, 222, 170, 116],
  [4, 138, 92, 80],
] as const;

/** The ball's preview, with a countdown to its start. */
export default (
  <Sheet
    name="PrefabUI_WuhuiPreviewPanel"
    component="PrefabUI_SubActivityPreviewPanel"
    title="庆典舞会"
    size={[660, 900]}
    y={20}
    show="QueueShow"
  >
    <Box frame="ui/dark/purple" size={[POSTER[0] + 2 * RIM, POSTER[1] + 2 * RIM]} top={66 - RIM} />
    <Box size={POSTER} top={66} clip>
      <Img frame="scene/ball/back" size={[596, 1291]} top={0} />
      {BALLOONS.map(([kind, x, y, size], i) => (
        <node x={x} y={y}>
          <Img
            frame={`scene/ball/balloon${kind}`}
            size={[size, size]}
            components={{
              ClipAnimation: { clips: [i % 2 ? 'clip:clips/hover' : 'clip:clips/swing'], playOnLoad: true },
            }}
          />
        </node>
      ))}
      {DANCERS.map(([rig, x, scale]) => (
        <node x={x} y={-250} scale={scale}>
          <node components={{ SpineDelegateComponent: { data: `rig:${rig}`, action: 'idle' } }} />
        </node>
      ))}
      <node y={60} components={{ Particles: { effect: 'particles:particles/confetti' } }} />
      <Label name="lb_desc" text="换上最好看的鞋，戳破最响的气球！" size={30} tone="gold" bottom={18} width={560} />
    </Box>
    <Button name="btn_go" kind="gold" text="立刻前往" size={[320, 110]} font={40} bottom={34} hidden />
    <Box name="nd_time" frame="ui/inset" size={[420, 112]} bottom={34}>
      <Label text="活动倒计时" size={26} tone="soft" top={12} />
      <Label name="lb_time" size={42} tone="orange" bottom={12} width={380} />
    </Box>
  </Sheet>
);
