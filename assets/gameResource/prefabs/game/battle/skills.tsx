import { Img } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface ThrownProps {
  /** The hero whose skill it was first. */
  id: number;
  /** Colour of its trail; none without. */
  glow?: number;
  /** Width of the trail. */
  width?: number;
  /** Turns while it flies. */
  whirls?: boolean;
  children: Children;
}

/** What a partner's skill throws. It flies to the right until code turns it. */
const Thrown = ({ id, glow, width = 40, whirls, children }: ThrownProps) => (
  <node name={`PrefabsGame_BulletHero_${id}`}>
    {glow !== undefined && (
      <node
        name="trail"
        color={glow}
        components={{ Trail: { width, frame: 'frame:game/streak/Physics' }, MotionSpeed2D: { time: 0.2 } }}
        opacity={190}
      />
    )}
    <node
      name="turn"
      components={whirls ? { ClipAnimation: { clips: ['clip:clips/whirl'], playOnLoad: true } } : undefined}
    >
      {children}
    </node>
  </node>
);

/** Whirls of wind, wider towards the top, each spinning in its own time. */
const Tornado = () =>
  [90, 130, 175, 225].map((size, i) => (
    <node x={-85 + 52 * i} scale={[0.42, 1]}>
      <node components={{ AngleAnimComp2D: { angleSpeed: 720 - 90 * i } }}>
        <Img frame="game/effect/wind" size={[size, size]} opacity={235} />
        <Img frame="game/effect/swirl" size={[size * 1.3, size * 1.3]} color={0xd8ffe8} />
      </node>
    </node>
  ));

export default (
  <>
    <Thrown id={2} glow={0xffc9a0} whirls>
      <Img frame="game/bullet/2" size={[84, 84]} />
    </Thrown>
    <Thrown id={5} glow={0xffe0f0} whirls>
      <Img frame="game/bullet/5" size={[66, 66]} />
    </Thrown>
    <Thrown id={6} glow={0xff9ab0} width={100} whirls>
      <Img frame="game/bullet/6" size={[130, 130]} />
    </Thrown>
    <Thrown id={11}>
      <Tornado />
    </Thrown>
    <Thrown id={12}>
      <Img frame="game/magic/Lightning" size={[90, 340]} angle={-90} />
    </Thrown>
    <Thrown id={17} glow={0xffa03c}>
      <Img frame="game/effect/rocket" size={[84, 84]} angle={-90} />
    </Thrown>
    <Thrown id={18} glow={0xc99aff} width={60}>
      <Img frame="game/effect/ring" size={[60, 100]} color={0xc99aff} />
      <Img frame="game/effect/note" size={[64, 64]} />
    </Thrown>
    <Thrown id={21} whirls>
      <Img frame="game/bullet/20" size={[64, 64]} />
    </Thrown>
    <Thrown id={22}>
      <Img frame="game/shot/54" sliced size={[760, 90]} angle={-90} />
      <Img frame="game/bullet/21" size={[150, 150]} angle={-90} x={20} />
    </Thrown>
    <Thrown id={25} glow={0xff9a3c} width={90} whirls>
      <Img frame="game/bullet/25" size={[120, 120]} />
    </Thrown>
  </>
);
