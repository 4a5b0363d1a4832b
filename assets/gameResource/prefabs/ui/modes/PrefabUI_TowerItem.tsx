/*
 * Holds every state of a tower floor at once: the door with its open, stairs and locked looks, the
 * lock, the enemies and rewards, the chest and the claimed ribbon. None of these nodes is hidden
 * here, so the code that fills a floor has to choose which ones show. Several share the middle of
 * the floor and would cover each other otherwise. The stairs are five strips, each 34 narrower, 36
 * higher and a shade darker than the one before.
 */
import { Box, Img, ItemIcon, Label, Row } from '#prefab/blocks';

/**
 * Centred on the origin, so a floor spans y from -459 to 459. The wall picture is 84 taller and
 * moved up by 42, so it reaches 543. That is exactly the top of the next floor's ledge, which
 * spans 459 to 543 when that floor sits 918 higher.
 */
const FLOOR: [number, number] = [660, 918];
/**
 * The line on which the monsters stand, 109 above the lower edge of the floor.
 */
const GROUND = -350;
/** Height of the ledge between two floors, which overlaps the wall below. */
const LEDGE = 84;

/**
 * A shadow and an animated figure, whose y is an offset from GROUND: nd_enemy2 with -26 stands at
 * -376, a little in front of the others. The scale applies to the shadow too, so at 2.2 its 100
 * units become 220. The figure has no data here and stays empty until some is set.
 */
const Monster = ({ name, x, y = 0, scale = 1 }: { name: string; x: number; y?: number; scale?: number }) => (
  <node name={name} x={x} y={GROUND + y} scale={scale}>
    <Img name="shade01" frame="ui/shadow" size={[100, 28]} />
    <node name="spine_enemy" components={{ SpineDelegateComponent: {} }} />
  </node>
);

/** A floor's door: a dark opening, stairs once the floor is cleared, and two leaves that slide apart. */
const Door = (
  <node name="nd_door" y={-114} scale={1.5}>
    <Box frame="ui/dark/purple" size={[296, 326]} y={-2} />
    <node name="open">
      <Img frame="ui/glow" color={0xffc86a} opacity={190} size={[330, 330]} y={-40} />
    </node>
    <node name="next">
      {[0, 1, 2, 3, 4].map((i) => (
        <Img frame="ui/white" color={0x8f88b8 - i * 0x141414} size={[250 - 34 * i, 34]} y={-136 + 36 * i} />
      ))}
      <Img frame="ui/sign/up" size={[90, 90]} y={86} />
    </node>
    <Box name="nd_locked" size={[268, 300]} y={-4} clip>
      <Img name="left" frame="scene/tower/left" size={[134, 300]} x={-66} y={-4} />
      <Img name="right" frame="scene/tower/right" size={[134, 300]} x={66} y={-4} />
    </Box>
  </node>
);

/**
 * The closed and the open chest lie in the same place inside one button, so only one may show at a
 * time. The chest stands in the middle of the floor, where nd_enemy and nd_boss also stand. Its
 * press scale of 1 leaves the size unchanged when it is touched.
 */
const Chest = (
  <node name="nd_box" size={[220, 200]} y={-280} components={{ Button: { pressScale: 1 } }}>
    <Img name="img_box_shade" frame="ui/shadow" size={[230, 60]} y={-84} />
    <Img name="img_box_close" frame="scene/challenge/chest1" size={[210, 210]} />
    <node name="img_box_open">
      <Img name="baox_light" frame="ui/rays" size={[420, 420]} color={0xffdc7a} opacity={170} />
      <Img frame="scene/challenge/open1" size={[210, 210]} />
    </node>
  </node>
);

/** One floor of the tower. */
export default (
  <node name="PrefabUI_TowerItem" size={FLOOR} components={{ PrefabUI_TowerItem: {} }}>
    <Img frame="scene/tower/floor" size={[FLOOR[0], FLOOR[1] + LEDGE]} y={LEDGE / 2} />
    <Box frame="ui/button/night" size={[720, LEDGE]} y={(LEDGE - FLOOR[1]) / 2} />
    {Door}
    <Img name="nd_lock" frame="ui/lock" size={[130, 130]} y={-110} />
    <node name="nd_info">
      <Row name="nd_reward" gap={14} size={[560, 104]} y={188} live>
        {[0, 1, 2, 3].map((i) => (
          <ItemIcon name={`ItemIcon${i}`} framed counted tip size={[100, 100]} />
        ))}
      </Row>
      <Monster name="nd_enemy" x={0} y={20} scale={2.2} />
      <node name="nd_boss" y={GROUND + 16}>
        <Img name="shade_boss" frame="ui/shadow" size={[290, 70]} />
        <node name="spine_boss" components={{ SpineDelegateComponent: {} }} />
      </node>
      <Monster name="nd_enemy0" x={-220} scale={1.2} />
      <Monster name="nd_enemy1" x={220} scale={1.2} />
      <Monster name="nd_enemy2" x={-130} y={-26} scale={1.2} />
    </node>
    {Chest}
    <node name="nd_get" y={-110} angle={-12}>
      <Img name="img_get" frame="ui/ribbon/red" size={[340, 110]} />
      <Label name="lb_get" text="已领取" size={56} y={6} />
    </node>
    <Box name="back02" frame="ui/title" size={[330, 112]} y={304}>
      <Label name="lb_name" text="无尽试炼" size={24} y={30} />
      <Label name="lb_stage" text="第1层" size={44} y={-10} />
    </Box>
  </node>
);
