/*
 * Produces the battle's effect prefabs, partly from the `EEffect_Type` enum and partly by hand.
 * Enum values outside `CUSTOM` each become a generic `Effect` node, whose name, rig and looping
 * all follow from the value. The hand-written roots need child nodes of their own, which their
 * components reach through `node:` paths, so renaming a child means changing its path too.
 */
import { Img, Label, Tip } from '#prefab/blocks';
import { EEffect_Type } from '../../../../../src/battle/heroes/EEffect_Type.ts';

/** Effects that loop until the code removes them. `BuffJiaoxie2` accompanies a disarmed monster's blow against itself. */
const LOOPING = /^(Buff(?!Jiaoxie2)|Cell(Fire|Dilei1)|IceWall|Wall|Cloud)/;

/** Effect types that do not use the generic `Effect` prefab. */
const CUSTOM: readonly string[] = [
  EEffect_Type.Gold,
  EEffect_Type.Weapon,
  EEffect_Type.GetBullet,
  EEffect_Type.GetHeroPart,
  EEffect_Type.EnemyDie,
];

/**
 * `LOOPING` tests only the start of the type: 'BuffJiaoxie' loops, while the lookahead makes
 * 'BuffJiaoxie2' play without looping.
 */
const Effect = ({ type }: { type: string }) => (
  <node name={`PrefabsGame_Effect${type}`} components={{ Effect: { loop: LOOPING.test(type) } }}>
    <node name="spine" components={{ SpineDelegateComponent: { data: `rig:effect_${type}` } }} />
  </node>
);

/**
 * Spread into the components of three reward effects, so a change of clip here reaches all of
 * them.
 */
const rising = { ClipAnimation: { clips: ['clip:clips/reward'] } };

/**
 * A new enum value gets a prefab without further code here, but it needs a rig named effect_ plus
 * that value. Listing it in `CUSTOM` only removes the generic prefab.
 */
export default (
  <>
    {Object.values(EEffect_Type)
      .filter((type) => !CUSTOM.includes(type))
      .map((type) => (
        <Effect type={type} />
      ))}

    <node name="PrefabsGame_EffectEnemyDie" components={{ EffectEnemyDie: {} }}>
      <node name="node">
        {Array.from({ length: 7 }, () => (
          <Img frame="game/effect/puff" size={[44, 44]} />
        ))}
      </node>
    </node>

    <node name="PrefabsGame_EffectWeapon" components={{ Effect: { txt: 'node:txt' }, ...rising }}>
      <Img frame="game/effect/light" size={[150, 150]} color={0xffd94a} opacity={120} />
      <Label name="txt" text="获得奖励" size={32} outline={7} />
    </node>

    <node
      name="PrefabsGame_EffectGetBullet"
      components={{ EffectGetBullet: { icon: 'node:icon', txt: 'node:txt' }, ...rising }}
    >
      <Img frame="game/effect/light" size={[130, 130]} color={0xfff0a0} opacity={150} />
      <Img name="icon" size={[64, 64]} />
      <Label name="txt" size={24} y={-44} />
    </node>

    <node
      name="PrefabsGame_EffectGetHeroPart"
      components={{ EffectGetHero: { icon: 'node:icon', quality: 'node:quality', txt: 'node:txt' }, ...rising }}
    >
      <Img name="quality" size={[84, 84]} />
      <Img name="icon" size={[70, 70]} />
      <Label name="txt" size={26} y={-34} x={24} />
    </node>

    <node
      name="PrefabsGame_EffectAddHeroBullet"
      components={{
        EffectAddHeroBullet: {
          img_pao: 'node:img_pao',
          icon: 'node:icon',
          lb_num: 'node:img_pao/lb_num',
          nd_streak: 'node:nd_streak',
        },
      }}
    >
      <Tip name="img_pao" size={[120, 70]}>
        <Label name="lb_num" text="x2" size={28} x={26} y={4} />
      </Tip>
      <node name="nd_streak" x={-24} y={4} />
      <Img name="icon" size={[46, 46]} x={-24} y={4} />
    </node>
  </>
);
