/*
 * Builds one tile of the map from the shared geometry and places it in a scroll view, with the
 * title and buttons outside that view so that they stay put while the map moves. For every slot,
 * positionOf gives the place of both the island and its flag, and stones lays the path to the next
 * slot. The names of nodes are part of the wiring: the page finds its close button through
 * nd_bottom/btn_back, and the scroll view finds its content through view/content.
 */
import { BEYOND_EDGE, Box, Button, IconButton, Img, Label, Page, Title } from '#prefab/blocks';
import { middleOf, SLOTS, STRIDE, TILE_HEIGHT } from '../../../../../src/features/map/mapGeometry.ts';
import Saodang from './Prefab_MapSaodang.tsx';

/**
 * Stretches a node to all four edges of its parent.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Slots count from 1, as do the names nd_1 and flag_1 built from them.
 */
const slots = Array.from({ length: SLOTS }, (_, i) => i + 1);

type Point = [x: number, y: number];

/** x of each island on the winding path. y is measured from the tile's lower edge. */
const ISLAND_X = [-165, 165, -170, 160, -160, 170, 10];
/**
 * Accepts one slot more than the tile holds, because the path from the last island leads to the
 * first island of the next tile. That slot wraps to the first x, and its y is the first island's y
 * raised by STRIDE. Slots further on than a second tile would get a wrong y, but callers go no
 * higher than SLOTS + 1.
 */
const positionOf = (slot: number): Point => [
  ISLAND_X[(slot - 1) % SLOTS] as number,
  slot > SLOTS ? STRIDE + middleOf(slot - SLOTS) : middleOf(slot),
];

/** An island's size, and the clearance that the stepping stones keep from it (including its name below). */
const ISLAND = { size: 330, across: 165, up: 150, down: 200 };
/**
 * Smallest straight-line distance between two neighbouring stones.
 */
const STONE_SPACING = 50;

/** Positions of the stepping stones on a curve from one island to the next, relative to the first. */
function stones(slot: number): Point[] {
  const [fromX, fromY] = positionOf(slot);
  const [toX, toY] = positionOf(slot + 1);
  // From here on the first island is the origin, and x and y are the offset to the next one.
  const [x, y] = [toX - fromX, toY - fromY];
  // Control point of a quadratic Bézier curve. It lies almost below the next island, so the path
  // first runs sideways and then climbs. Halfway, at t = 0.5, it has covered 0.5 * 0.95 + 0.25 =
  // 72.5% of the width but only 0.5 * 0.12 + 0.25 = 31% of the height.
  const bend: Point = [x * 0.95, y * 0.12];
  const at = (t: number): Point => [2 * t * (1 - t) * bend[0] + t * t * x, 2 * t * (1 - t) * bend[1] + t * t * y];
  // Tests a point against an ellipse around each island; a sum above 1 lies outside. The ellipse
  // of the next island is taller because the path arrives from below, where the name is. A point
  // 160 straight above the first centre is free (160 / 150 is over 1), while one 160 below the
  // next centre is not (160 / 200 = 0.8).
  const isFree = ([px, py]: Point): boolean =>
    Math.hypot(px / ISLAND.across, py / ISLAND.up) > 1 &&
    Math.hypot((px - x) / ISLAND.across, (py - y) / ISLAND.down) > 1;
  const found: Point[] = [];
  // Equal steps of t are not equal distances on the curve, so it is sampled finely, about 200
  // times, and the distance check picks the stones.
  for (let t = 0; t < 1; t += 0.005) {
    const point = at(t);
    const last = found.at(-1);
    // The first free point is taken unconditionally, as there is no earlier stone to measure from.
    // Later ones must be free and far enough from the last stone kept.
    if (isFree(point) && (!last || Math.hypot(point[0] - last[0], point[1] - last[1]) >= STONE_SPACING))
      found.push(point);
  }
  // Ordered from the first island to the next, and empty if the ellipses cover the whole curve.
  return found;
}

/**
 * The two pictures of an island, unlocked and locked, in the same place. They have no frame here,
 * and only the unlocked one is visible at first.
 */
const Area = ({ slot }: { slot: number }) => {
  const [x, y] = positionOf(slot);
  const size: [number, number] = [ISLAND.size, ISLAND.size];
  return (
    <node name={`nd_${slot}`} x={x} y={y}>
      <Img name="img_unlock" size={size} />
      <Img name="img_lock" size={size} hidden />
    </node>
  );
};

/** The button on an island that opens its chapter. */
const Flag = ({ slot }: { slot: number }) => {
  const [x, y] = positionOf(slot);
  // The node sits at the island's own position, which is why the stones inside it can use offsets
  // relative to that island.
  return (
    <node name={`flag_${slot}`} x={x} y={y} size={[300, 300]} components={{ Button: { pressScale: 0.97 } }}>
      <node name="nd_pos">
        {stones(slot).map(([stoneX, stoneY], i) => (
          <Img name={`line${i + 1}`} frame="scene/map/step" size={[34, 26]} x={stoneX} y={stoneY} />
        ))}
      </node>
      <Img name="img_unlock" frame="scene/map/flag" size={[64, 64]} x={-82} y={28} />
      <node name="img_target" y={-26}>
        <Img frame="ui/glow" size={[190, 96]} color={0xffe66e} />
        <node y={168} components={{ ClipAnimation: { clips: ['clip:clips/hover'], playOnLoad: true } }}>
          <Img frame="scene/map/here" size={[64, 64]} />
        </node>
      </node>
      <Img name="img_qizi" frame="scene/map/flag" size={[96, 96]} y={42} hidden />
      <node name="nd_name" y={-158}>
        <Box name="zhanjie_bg" frame="ui/pill" size={[268, 52]} />
        <Label name="lb_name" size={27} width={246} />
      </node>
    </node>
  );
};

/** Clouds beside the path. */
const CLOUDS: [x: number, y: number, size: number][] = [
  [250, 210, 210],
  [-290, 690, 190],
  [240, 1230, 180],
  [-300, 1560, 230],
  [300, 2040, 200],
  [-250, 2500, 210],
  [290, 3010, 190],
  [-290, 3240, 200],
];

/** A tile of seven chapters; the map repeats it. */
const Tile = (
  <node name="nd_item" anchor={[0.5, 0]} size={[750, TILE_HEIGHT]}>
    <node name="bg">
      {CLOUDS.map(([x, y, size]) => (
        <Img frame="scene/1/cloud" size={[size, size * 0.65]} x={x} y={y} opacity={225} />
      ))}
    </node>
    {slots.map((slot) => (
      <Area slot={slot} />
    ))}
    <node name="nd_flags">
      {slots.map((slot) => (
        <Flag slot={slot} />
      ))}
    </node>
  </node>
);

/** The button that scrolls back to the hero, shown when the hero is off screen in that direction. */
const ToHero = ({ name, sign, y }: { name: string; sign: 'up' | 'down'; y: number }) => (
  <IconButton name={name} kind="gold" icon="playerIcon_0" size={[92, 102]} y={y} hidden>
    <Img frame={`ui/sign/${sign}`} size={[34, 34]} y={sign === 'up' ? 52 : -50} />
  </IconButton>
);

/** The world map: one island per chapter, from bottom to top. */
export default (
  <Page
    name="Prefab_MapNormal"
    show="HideOther"
    back={false}
    background="scene/map/sky"
    components={{ Prefab_MapNormal: { btn_closeSelf: 'node:nd_bottom/btn_back' } }}
  >
    <node name="ScrollView" {...WHOLE} components={{ ScrollView: { content: 'node:./view/content', bounce: false } }}>
      <node name="view" {...WHOLE}>
        <node name="content" anchor={[0.5, 1]} size={[750, TILE_HEIGHT]}>
          {Tile}
        </node>
      </node>
    </node>
    <node name="hero" components={{ SpineDelegateComponent: { data: 'rig:hero_0', action: 'idle' } }} hidden />

    <node name="nd_top" {...WHOLE}>
      <Title text="世界地图" top={40} />
      <Button name="btn_backtop" kind="blue" text="最高章节" size={[168, 76]} font={28} right={16} top={52} />
      <Button
        name="btn_found"
        kind="gold"
        text="关卡基金"
        badge="red_found"
        size={[168, 76]}
        font={28}
        left={16}
        top={52}
      />
      <node top={210}>
        <ToHero name="btn_goHero1" sign="up" y={0} />
      </node>
    </node>

    <node name="nd_bottom" anchor={[0.5, 0]} size={[750, 0]} bottom={0}>
      {Saodang}
      <Box name="back" frame="ui/dock" size={[2000, 104 + BEYOND_EDGE]} y={52 - BEYOND_EDGE / 2} />
      <IconButton name="btn_back" sign="back" size={[84, 93]} x={-310} y={56} />
      <Button name="btn_tansuo" kind="gold" size={[230, 84]} y={58}>
        <Img name="btn_show" frame="compass" size={[50, 50]} x={-62} y={4} />
        <Label name="lb_ts" text="探索" size={36} x={26} y={4} />
      </Button>
      <ToHero name="btn_goHero2" sign="down" y={190} />
    </node>
    <node name="mask" {...WHOLE} components={{ BlockInput: {} }} hidden />
  </Page>
);
