/*
 * Builds the prefabs for magic attacks, with the enum value supplying the prefab name and, for
 * animated types, the rig name. `Clip`, `Chain` and `Arrow` cover the shapes that several types
 * share, each with its own component. Two further types are written out because their components
 * differ, but they reuse `Spine` for the animation.
 */
import { Img } from '#prefab/blocks';
import { EMagic_Type } from '../../../../../src/battle/heroes/magic/EMagic_Type.ts';

/** Magic types that are a single rig animation, whose event marks the moment of the hit. */
const CLIPS = [
  EMagic_Type.LIGHTNING,
  EMagic_Type.LIGHTNINGSuper,
  EMagic_Type.ICE,
  EMagic_Type.ICESuper,
  EMagic_Type.FIRE,
  EMagic_Type.FIRESuper,
  EMagic_Type.Stone,
  EMagic_Type.Stone2,
  EMagic_Type.QieGe,
  EMagic_Type.QieGe2,
  EMagic_Type.KillOne,
];

/**
 * The node must keep the plain name "spine" whatever the type; only the rig varies with it.
 */
const Spine = ({ type }: { type: EMagic_Type }) => (
  <node name="spine" components={{ SpineDelegateComponent: { data: `rig:magic_${type}` } }} />
);

/**
 * The components object carries no settings, so types in `CLIPS` differ only in prefab name and
 * rig.
 */
const Clip = ({ type }: { type: EMagic_Type }) => (
  <node name={`PrefabsGame_Magic${type}`} components={{ Magic_Clip: {} }}>
    <Spine type={type} />
  </node>
);

/** A chain bolt that ends at the node; the code stretches it back to its source. */
const Chain = ({ type, frame }: { type: EMagic_Type; frame: string }) => (
  <node name={`PrefabsGame_Magic${type}`} components={{ Magic_ClipChain: { body: 'node:body' } }}>
    <node name="body">
      <Img frame={frame} size={[100, 380]} x={-190} angle={-90} />
    </node>
  </node>
);

/**
 * `size` sets both the picture and the trail, which is half as wide: 50 gives 25 and 66 gives 33.
 * The trail is a sibling of `body`, so turning `body` leaves it alone.
 */
const Arrow = ({ type, size, glow }: { type: EMagic_Type; size: number; glow: number }) => (
  <node name={`PrefabsGame_Magic${type}`} components={{ Magic_Bullet: { body: 'node:body' } }}>
    <node
      name="trail"
      color={glow}
      components={{ Trail: { width: size * 0.5, frame: 'frame:game/streak/Wind' }, MotionSpeed2D: { time: 0.22 } }}
    />
    <node name="body">
      <Img frame="game/bullet/11" size={[size, size]} />
    </node>
  </node>
);

/**
 * A type belongs to one group only, since `Clip`, `Chain` and `Arrow` all build the same name from
 * it.
 */
export default (
  <>
    {CLIPS.map((type) => (
      <Clip type={type} />
    ))}
    <Chain type={EMagic_Type.LIGHTNING_CHAIN} frame="game/magic/Lightning" />
    <Chain type={EMagic_Type.LIGHTNING_CHAINSuper} frame="game/magic/SuperLightning" />
    <Arrow type={EMagic_Type.ARROW} size={50} glow={0x8ff0c0} />
    <Arrow type={EMagic_Type.ARROWSuper} size={66} glow={0xfff08a} />

    <node
      name="PrefabsGame_MagicBaozhatu"
      components={{ Magic_ClipBaozhatu: { tuzi: 'node:tuzi', onGround: true, attackFt: 0.6 } }}
    >
      <Img name="tuzi" frame="game/effect/rabbit" size={[110, 110]} />
      <Spine type={EMagic_Type.Baozhatu} />
    </node>
    <node name="PrefabsGame_MagicHuiling" components={{ Magic_ClipHuiLing: {} }}>
      <Spine type={EMagic_Type.Huiling} />
    </node>
  </>
);
