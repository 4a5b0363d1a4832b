/*
 * Lays out one seat with the parts for every place and zone stacked in it: a pedestal per zone, a
 * higher one with a medal for each of the top three, and a number plate per zone. The seat starts
 * hidden, and the parts that don't fit its player have to be switched off. The figure comes after
 * the pedestals so that it stands in front of them.
 */
import { Box, Img, Label, Tag } from '#prefab/blocks';

/** Distance of the figure's feet from the upper edge of its pedestal. */
const FOOT = 37;
/**
 * Used twice, for the pedestals "dizuo1" to "dizuo3" and for the plates "img_number_4_1" to
 * "img_number_4_3".
 */
const ZONES = [1, 2, 3];
/** Heights of the pedestals of the top three. */
const STEPS = [138, 122, 114];

/**
 * Keeps the upper edge at y 37 whatever the height, so the figure can stay where it is. A height
 * of 98 gives a centre of -12, and 138 gives -32; both end at 37 on top and differ just below.
 */
const Disc = ({ name, frame, height }: { name: string; frame: string; height: number }) => (
  <Img name={name} frame={frame} size={[220, height]} y={FOOT - height / 2} />
);

/** A player's seat on the ladder, with the week's score. */
export const Seat = (
  <node name="ndSeat0_1" size={[260, 340]} hidden components={{ RankSeat: {}, ShowInCameraZoneComp: {} }}>
    <Img name="img_myLight" frame="ui/glow" size={[400, 400]} y={50} color={0xfff2a0} opacity={230} />
    {ZONES.map((zone) => (
      <Disc name={`dizuo${zone}`} frame={`scene/season/seat${zone}`} height={98} />
    ))}
    {STEPS.map((height, i) => (
      <node name={`img_number${i + 1}`} size={[220, height]}>
        <Disc name="step" frame={`scene/season/place${i + 1}`} height={height} />
        <Img name="medal" frame={`wuhui_rankIocn2_${i + 1}`} size={[72, 72]} y={FOOT + 12 - height / 2} x={-70} />
      </node>
    ))}
    <node name="spine_role" scale={1.35} components={{ SpineDelegateComponent: {} }} />
    <Tag name="img_me" text="我" font={24} size={[56, 46]} x={72} y={-14} />
    <node name="part_my" y={70} components={{ Particles: { effect: 'particles:particles/sparkle' } }} />
    <Img name="icon_title" size={[150, 49]} y={162} />
    {ZONES.map((zone) => (
      <Img name={`img_number_4_${zone}`} frame={`scene/season/number${zone}`} sliced size={[64, 50]} x={-76} y={-24} />
    ))}
    <Label name="lb_num" text="4" size={29} width={50} x={-76} y={-22} />
    <Box name="nd_plate" frame="ui/pill" size={[210, 68]} y={-92}>
      <Label name="lb_name" text="勇者" size={24} width={186} y={14} />
      <Label name="lb_score" text="0" size={23} tone="gold" width={186} y={-15} />
    </Box>
  </node>
);
