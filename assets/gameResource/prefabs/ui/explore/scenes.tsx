/*
 * Generates one animated battle scene per landscape from a single template. Depth comes from the
 * order of the nodes: sky, hills, ground, trees and road plants lie behind the figures, and the
 * last layer passes in front of them. The heroes stand on the left and the enemy on the right,
 * both hidden at first.
 */
import { Box, Img } from '#prefab/blocks';
import { ScrollingLayer, sceneryOf } from '../common/_scrolling.tsx';

/**
 * Equal to the "nd_scene" area of an exploration row; the stage clips whatever scrolls past its
 * edges.
 */
const STAGE: [width: number, height: number] = [664, 186];
/** Width after which the landscape repeats. */
const WIDTH = 700;
/**
 * Measured upwards from the stage's centre. The lower edge is at -93, so the feet stand 21 above
 * it, within the ground strip from -93 to -21.
 */
const FEET = -72;
/** The landscape of each difficulty: a green valley, rocks, a burning gorge. */
const LANDS = [1, 3, 7];

/**
 * A `facing` of -1 mirrors the figure through a negative horizontal scale. The shadow stays
 * outside the scaled node and keeps its size.
 */
const Figure = ({ name, x, facing }: { name: string; x: number; facing: number }) => (
  <node name={name} x={x} y={FEET} hidden>
    <Img frame="ui/shadow" size={[74, 24]} />
    <node name="figure" scale={[0.86 * facing, 0.86]} components={{ SpineDelegateComponent: {} }} />
  </node>
);

/** The looping animation of a team fighting through a landscape. */
const Scene = ({ land, number }: { land: number; number: number }) => {
  // Binds the landscape number once, so the calls below name just the piece and its placement.
  const scenery = sceneryOf(land);
  // Common to the four layers. The repeat width of 700 must not fall below the stage's 664, or a
  // single copy could not span the view.
  const layer = { width: WIDTH, stage: STAGE[0] };
  return (
    <node name={`Prefab_ExploreScene${number}`} size={STAGE} components={{ Prefab_ExploreTaskScene: {} }}>
      <Box name="nd_stage" size={STAGE} clip>
        <Img name="img_sky" frame={`scene/${land}/sky`} size={STAGE} />
        <ScrollingLayer name="layer_3" copies="far" {...layer}>
          <Img frame={`scene/${land}/hills`} size={[WIDTH, 140]} x={WIDTH / 2} y={-8} />
        </ScrollingLayer>
        <Img name="img_ground" frame={`scene/${land}/ground`} size={[STAGE[0], 72]} y={-STAGE[1] / 2 + 36} />
        <ScrollingLayer name="layer_2" copies="trees" {...layer}>
          {scenery('tree/1', 90, -40, 92)}
          {scenery('tree/2', 320, -44, 80)}
          {scenery('tree/1', 560, -38, 96)}
        </ScrollingLayer>
        <ScrollingLayer name="layer_1" copies="road" {...layer}>
          {scenery('plant/1', 60, -64, 28)}
          {scenery('plant/3', 290, -58, 26)}
          {scenery('plant/2', 540, -62, 28)}
        </ScrollingLayer>
        {[1, 2, 3].map((slot) => (
          <Figure name={`hero_${slot}`} x={-380 + 110 * slot} facing={-1} />
        ))}
        <Figure name="enemy" x={230} facing={1} />
        <node
          name="burst"
          x={230}
          y={FEET + 40}
          components={{ Particles: { effect: 'particles:particles/dust', playOnLoad: false } }}
        />
        <node name="nd_bullets" />
        <ScrollingLayer name="layer_0" copies="near" {...layer}>
          {scenery('plant/2', 150, -98, 44)}
          {scenery('plant/1', 480, -100, 46)}
        </ScrollingLayer>
      </Box>
    </node>
  );
};

/**
 * The scene number follows the position, not the landscape: landscape 7 becomes
 * "Prefab_ExploreScene3". Reordering the list therefore gives existing names another scenery.
 */
export default LANDS.map((land, i) => <Scene land={land} number={i + 1} />);
