import { Img } from '#prefab/blocks';
import type { Children } from '#prefab/node';

/**
 * A landscape's battlefield and camp share one background: the centre of the field is the origin, and the camp is 2000
 * units lower. The field is visible down to y = -840 on a tall phone and the camp up to y = -850 on a short one, so the
 * field's ground ends between the two, above a row of clouds.
 */
const CAMP = -2000;
const BORDER = -848;
const CLOUDS = BORDER - 74;
const WIDE = 2400;

interface LandProps {
  land: number;
}

interface SpotProps extends LandProps {
  thing: string;
  /** Position of the bottom centre. */
  at: [x: number, y: number];
  size: number;
}

const Scenery = ({ land, thing, at: [x, y], size }: SpotProps) => (
  <Img frame={`scene/${land}/${thing}`} size={[size, size]} x={x} y={y + size / 2} />
);

/** Sky, hills and ground, from `top` down to `bottom`, with the hills on the horizon. */
const Layers = ({ land, top, horizon, bottom }: LandProps & { top: number; horizon: number; bottom: number }) => (
  <>
    <Img frame={`scene/${land}/sky`} size={[WIDE, top - horizon + 60]} y={(top + horizon - 60) / 2} />
    <Img frame={`scene/${land}/hills`} tiled size={[WIDE, 240]} y={horizon + 60} />
    <Img frame={`scene/${land}/ground`} size={[WIDE, horizon - bottom]} y={(horizon + bottom) / 2} />
  </>
);

const Cloud = ({ land, at: [x, y], size }: Omit<SpotProps, 'thing'>) => (
  <Img frame={`scene/${land}/cloud`} size={[size, size * 0.65]} x={x} y={y} />
);

/** A cloud that drifts slowly back and forth. */
const DriftingCloud = ({ at: [x, y], ...cloud }: Omit<SpotProps, 'thing'>) => (
  <node x={x} y={y}>
    <node components={{ ClipAnimation: { clips: ['clip:clips/drift'], playOnLoad: true, speed: 90 / cloud.size } }}>
      <Cloud {...cloud} at={[0, 0]} />
    </node>
  </node>
);

/** The ambient particle effect of each landscape. */
const AMBIENT_PARTICLES = ['pollen', 'spores', 'sand', 'dusk', 'snowfall', 'aurora', 'embers', 'moonlight'];

/** Small plants. All landscapes use the same positions, each with its own pictures. */
const PLANTS: [kind: number, x: number, y: number, size: number][] = [
  [1, -410, -300, 56],
  [2, 412, -120, 52],
  [3, -415, 120, 50],
  [1, 418, 300, 54],
  [2, -420, -560, 60],
  [3, 430, -520, 56],
  [1, -290, CAMP - 505, 52],
  [2, 285, CAMP - 490, 48],
  [3, -420, CAMP - 520, 66],
  [1, 400, CAMP - 560, 70],
  [2, -560, CAMP - 640, 64],
  [3, 580, CAMP - 620, 60],
  [2, -440, CAMP - 20, 54],
  [3, 470, CAMP - 40, 54],
];

const Background = ({ land }: LandProps) => (
  <node
    name={`GameScene_Background_Normal${land}`}
    components={{ GameBuildComponent: {}, GameScene_Background: { spLine: 'node:battlefield/spLine' } }}
  >
    <node name="battlefield">
      <Layers land={land} top={1150} horizon={560} bottom={BORDER} />
      <Cloud land={land} at={[-250, 850]} size={190} />
      <Cloud land={land} at={[290, 790]} size={150} />
      <Scenery land={land} thing="landmark" at={[10, 500]} size={170} />
      <Scenery land={land} thing="tree/2" at={[-330, 478]} size={150} />
      <Scenery land={land} thing="tree/1" at={[-205, 486]} size={140} />
      <Scenery land={land} thing="tree/2" at={[255, 488]} size={130} />
      <Scenery land={land} thing="tree/1" at={[372, 472]} size={164} />
      <Img name="field" frame={`scene/${land}/field`} sliced size={[702, 898]} />
      <Img name="cells" frame={`scene/${land}/cells`} tiled size={[7 * 98, 9 * 98]} />
      <Img name="spLine" frame="game/line/danger" sliced size={[702, 34]} y={-446} hidden />
    </node>

    <node name="camp">
      <Layers land={land} top={BORDER} horizon={CAMP + 150} bottom={CAMP - 1100} />
      <DriftingCloud land={land} at={[-330, CAMP + 620]} size={190} />
      <DriftingCloud land={land} at={[290, CAMP + 660]} size={210} />
      <DriftingCloud land={land} at={[-40, CAMP + 540]} size={130} />
      <Img frame="ui/glow" size={[900, 420]} y={CAMP - 180} color={0xfff3c0} opacity={90} />
      <Scenery land={land} thing="tree/1" at={[-520, CAMP + 130]} size={210} />
      <Scenery land={land} thing="tree/2" at={[-205, CAMP + 160]} size={130} />
      <Scenery land={land} thing="tree/2" at={[215, CAMP + 165]} size={130} />
      <Scenery land={land} thing="tree/1" at={[520, CAMP + 120]} size={220} />
      <Building name="fuben" picture="gate" at={[0, CAMP + 140]} size={270} />
      <Building name="jiuguan" picture="tavern" at={[-300, CAMP - 20]} size={230}>
        <node x={-64} y={82} components={{ Particles: { effect: 'particles:particles/chimney' } }} />
      </Building>
      <Building name="xunlianying" picture="train" at={[305, CAMP - 25]} size={225} />
      <Building name="shengxiang" picture="statue" at={[325, CAMP - 370]} size={205} lock="shenxiang_lock" />
      <Img frame="scene/building/camp" size={[200, 200]} x={-325} y={CAMP - 270} />
      <Scenery land={land} thing="tree/2" at={[-520, CAMP - 420]} size={200} />
      <Scenery land={land} thing="tree/1" at={[530, CAMP - 440]} size={210} />
      <node
        name="air"
        y={CAMP}
        components={{ Particles: { effect: `particles:particles/${AMBIENT_PARTICLES[land - 1]}` } }}
      />
    </node>

    {PLANTS.map(([kind, x, y, size]) => (
      <Scenery land={land} thing={`plant/${kind}`} at={[x, y]} size={size} />
    ))}
    {[-510, -295, -80, 135, 345, 550, -620, -400, -190, 30, 240, 450, 650].map((x, i) => (
      <Img frame={`scene/${land}/cloud`} size={[340 - (i % 3) * 20, 148]} x={x} y={CLOUDS + (i % 2) * 6 - 3} />
    ))}
  </node>
);

interface BuildingProps {
  name: string;
  picture: string;
  at: [x: number, y: number];
  size: number;
  /** Name of the node shown while the building is locked. */
  lock?: string;
  children?: Children;
}

const Building = ({ name, picture, at: [x, y], size, lock = `${name}_lock`, children }: BuildingProps) => {
  const shared = {
    size: [size, size] as [number, number],
    x,
    y: y + size / 2,
    components: { Button: { pressScale: 0.96 } },
  };
  return (
    <>
      <Img name={name} frame={`scene/building/${picture}`} {...shared}>
        {children}
      </Img>
      <Img name={lock} frame={`scene/building/${picture}_lock`} {...shared} hidden />
    </>
  );
};

export default [1, 2, 3, 4, 5, 6, 7, 8].map((land) => <Background land={land} />);
