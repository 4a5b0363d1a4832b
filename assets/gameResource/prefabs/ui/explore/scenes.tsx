import { Box, Img } from '#prefab/blocks';
import { grownIn, PassingLayer } from '../common/_passing.tsx';

const STAGE: [width: number, height: number] = [664, 186];
/** The land repeats after so many units. */
const WIDTH = 700;
const FEET = -72;
/** Of each difficulty, in its order: a green valley, rocks, a burning gorge. */
const LANDS = [1, 3, 7];

const Figure = ({ name, x, facing }: { name: string; x: number; facing: number }) => (
  <node name={name} x={x} y={FEET} hidden>
    <Img frame="ui/shadow" size={[74, 24]} />
    <node name="figure" scale={[0.86 * facing, 0.86]} components={{ SpineDelegateComponent: {} }} />
  </node>
);

/** Where a team fights its way along, for as long as it is looked at. */
const Scene = ({ land, number }: { land: number; number: number }) => {
  const grown = grownIn(land);
  const layer = { width: WIDTH, stage: STAGE[0] };
  return (
    <node name={`Prefab_ExploreScene${number}`} size={STAGE} components={{ Prefab_ExploreTaskScene: {} }}>
      <Box name="nd_stage" size={STAGE} clip>
        <Img name="img_sky" frame={`scene/${land}/sky`} size={STAGE} />
        <PassingLayer name="layer_3" copies="far" {...layer}>
          <Img frame={`scene/${land}/hills`} size={[WIDTH, 140]} x={WIDTH / 2} y={-8} />
        </PassingLayer>
        <Img name="img_ground" frame={`scene/${land}/ground`} size={[STAGE[0], 72]} y={-STAGE[1] / 2 + 36} />
        <PassingLayer name="layer_2" copies="trees" {...layer}>
          {grown('tree/1', 90, -40, 92)}
          {grown('tree/2', 320, -44, 80)}
          {grown('tree/1', 560, -38, 96)}
        </PassingLayer>
        <PassingLayer name="layer_1" copies="road" {...layer}>
          {grown('plant/1', 60, -64, 28)}
          {grown('plant/3', 290, -58, 26)}
          {grown('plant/2', 540, -62, 28)}
        </PassingLayer>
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
        <PassingLayer name="layer_0" copies="near" {...layer}>
          {grown('plant/2', 150, -98, 44)}
          {grown('plant/1', 480, -100, 46)}
        </PassingLayer>
      </Box>
    </node>
  );
};

export default LANDS.map((land, i) => <Scene land={land} number={i + 1} />);
