import { Img } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface ProjectileProps {
  /** Id of the hero whose skill first used this projectile. */
  id: number;
  /** Colour of the trail; omit for no trail. */
  glow?: number;
  /** Width of the trail. */
  width?: number;
  /** Whether it spins in flight. */
  spins?: boolean;
  children: Children;
}

/** The projectile of a partner's skill. It points right; the code rotates it. */
const Projectile = ({ id, glow, width = 40, spins, children }: ProjectileProps) => (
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
      components={spins ? { ClipAnimation: { clips: ['clip:clips/whirl'], playOnLoad: true } } : undefined}
    >
      {children}
    </node>
  </node>
);

/** Stacked rings of wind, wider towards the top, each spinning at its own pace. */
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
    <Projectile id={2} glow={0xffc9a0} spins>
      <Img frame="game/bullet/2" size={[84, 84]} />
    </Projectile>
    <Projectile id={5} glow={0xffe0f0} spins>
      <Img frame="game/bullet/5" size={[66, 66]} />
    </Projectile>
    <Projectile id={6} glow={0xff9ab0} width={100} spins>
      <Img frame="game/bullet/6" size={[130, 130]} />
    </Projectile>
    <Projectile id={11}>
      <Tornado />
    </Projectile>
    <Projectile id={12}>
      <Img frame="game/magic/Lightning" size={[90, 340]} angle={-90} />
    </Projectile>
    <Projectile id={17} glow={0xffa03c}>
      <Img frame="game/effect/rocket" size={[84, 84]} angle={-90} />
    </Projectile>
    <Projectile id={18} glow={0xc99aff} width={60}>
      <Img frame="game/effect/ring" size={[60, 100]} color={0xc99aff} />
      <Img frame="game/effect/note" size={[64, 64]} />
    </Projectile>
    <Projectile id={21} spins>
      <Img frame="game/bullet/20" size={[64, 64]} />
    </Projectile>
    <Projectile id={22}>
      <Img frame="game/shot/54" sliced size={[760, 90]} angle={-90} />
      <Img frame="game/bullet/21" size={[150, 150]} angle={-90} x={20} />
    </Projectile>
    <Projectile id={25} glow={0xff9a3c} width={90} spins>
      <Img frame="game/bullet/25" size={[120, 120]} />
    </Projectile>
  </>
);
