/*
 * Defines the battle's drop prefabs, one for items and one for heroes, and the dot used for lines.
 */
import { Img } from '#prefab/blocks';

/**
 * In PrefabsGame_DropItem the streak and all three kinds of content start hidden, so only the
 * shadow shows until code reveals one. The hero's spine has no rig set here.
 */
export default (
  <>
    <node name="PrefabsGame_DropItem">
      <Img name="shodow" frame="ui/shadow" size={[46, 16]} y={-24} />
      <node
        name="streak"
        components={{ Trail: { width: 26, frame: 'frame:game/streak/All' }, MotionSpeed2D: { time: 0.18 } }}
        hidden
      />
      <Img name="nd_item" size={[54, 54]} hidden />
      <Img name="hpIcon" frame="game/item/hp" size={[44, 44]} hidden />
      <node name="nd_equipment" hidden>
        <Img name="icon_equipQuality" size={[66, 66]} />
        <Img name="icon_equipment" size={[54, 54]} />
      </node>
    </node>

    <node name="PrefabsGame_DropHero">
      <Img frame="game/effect/light" size={[190, 190]} color={0xffe27a} opacity={110} />
      <Img name="shodow" frame="ui/shadow" size={[86, 26]} y={-40} />
      <node name="spine" y={-42} components={{ SpineDelegateComponent: {} }} />
    </node>

    <Img name="PrefabsGame_LinePoint" frame="game/line/point" size={[16, 16]} />
  </>
);
