import { Img } from '#prefab/blocks';

interface ShotProps {
  id: number | string;
  /** Colour of its trail. */
  glow: number;
  /** Rotation in degrees that makes the picture point right; omit to make it spin. */
  angle?: number;
  /** Mirrors a picture that points left. */
  flip?: boolean;
  size?: number;
}

/** A monster's projectile. It points right; the code rotates it. */
const Shot = ({ id, glow, angle, flip, size = 46 }: ShotProps) => (
  <node name={`PrefabsGame_BulletEnemy_${id}`}>
    <node
      name="trail"
      color={glow}
      components={{ Trail: { width: size * 0.7, frame: 'frame:game/streak/Physics' }, MotionSpeed2D: { time: 0.12 } }}
      opacity={150}
    />
    <node name="turn" components={angle === undefined ? SPIN : undefined}>
      <Img frame={`game/shot/${id}`} size={[size, size]} angle={angle} scale={flip ? [-1, 1] : undefined} />
    </node>
  </node>
);
const SPIN = { ClipAnimation: { clips: ['clip:clips/whirl'], playOnLoad: true } };

/** A beam from the monster to the main hero; the code sets its length. */
const Beam = ({ id }: { id: number }) => (
  <Img name={`PrefabsGame_BulletEnemy_${id}`} frame={`game/shot/${id}`} sliced size={[64, 40]} anchor={[0, 0.5]} />
);

const SLIMES = [0x6fd14b, 0xa862ee, 0xf5a72a, 0x5fc4f7, 0xef4b3b];

export default (
  <>
    <Shot id={1} glow={0x8fdc6a} angle={-90} />
    <Shot id={2} glow={0x8fdc6a} size={64} />
    <Shot id={4} glow={0xb678ff} angle={0} size={64} />
    <Shot id={5} glow={0x8fe86a} angle={90} />
    <Shot id={6} glow={0xffb52e} angle={90} size={70} />
    <Shot id={9} glow={0xffdf6b} angle={-90} />
    <Shot id={10} glow={0xffb52e} size={64} />
    <Shot id={19} glow={0xe8c9a0} angle={135} />
    <Shot id={20} glow={0xfff0a0} size={64} />
    <Shot id={21} glow={0x8a78c0} angle={45} size={64} />
    <Shot id={23} glow={0xff7a80} angle={135} />
    <Shot id={24} glow={0x6fe0b0} size={64} />
    <Shot id={25} glow={0xffe36b} angle={90} />
    <Shot id={26} glow={0xc99aff} angle={0} size={64} />
    <Shot id={27} glow={0xff8a3d} angle={90} />
    <Shot id={28} glow={0xff7a3d} angle={0} size={70} />
    <Shot id={29} glow={0xd8f2ff} />
    <Shot id={30} glow={0x9fdcff} angle={0} flip size={64} />
    {[51, 52, 53, 54].map((id) => (
      <Beam id={id} />
    ))}
    <Shot id="fenlieRankMonster" glow={0xff8a5a} size={58} />
    {SLIMES.map((glow, i) => (
      <Shot id={`fenlie${i + 1}`} glow={glow} angle={0} size={52} />
    ))}
  </>
);
