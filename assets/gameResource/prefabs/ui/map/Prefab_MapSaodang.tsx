/*
 * Puts a looping walk-and-fight scene above the controls for collecting idle rewards. The scene is
 * layered from back to front: sky, hills, ground, trees, small plants, the two fighters, then
 * plants in the foreground, all clipped to one stage. The scene ends at 24 + 190 = 214, and the
 * controls start at 224. The whole box starts hidden, and its BlockInput keeps touches from
 * reaching the map behind it.
 */
import { Box, Button, IconButton, Img, ItemIcon, Label, List, Row, Title } from '#prefab/blocks';
import { ScrollingLayer, sceneryOf } from '../common/_scrolling.tsx';

/**
 * The sky, the ground strip and the clipping mask share this size, and each scrolling layer
 * receives the width. Changing it also means checking the layer widths and the fixed x of the two
 * fighters.
 */
const STAGE: [width: number, height: number] = [684, 190];
/**
 * Measured from the centre of the stage, and close to the middle of the ground strip, which spans
 * -95 to -31. Depth comes from offsets to it: trees stand higher at about -38, the fighters at
 * -76, and the foreground plants at about -96, on the lower edge.
 */
const GROUND = -62;
/**
 * Positions inside a scrolling layer count from the left end of that layer, not from its centre.
 * The hills show this: 716 wide and placed at x 358, they fill 0 to 716. The trees at 90, 330 and
 * 560 likewise stay within their layer's width of 716.
 */
const scenery = sceneryOf(1);

/** The looping animation of the heroes walking and fighting. */
const FightShow = (
  <node name="nd_fightShow" size={STAGE} top={24}>
    <Box name="Mask" size={STAGE} clip>
      <Img name="saodang_bg01" frame="scene/1/sky" size={STAGE} />
      <ScrollingLayer stage={STAGE[0]} name="bg_0" copies="far_tree" width={716}>
        <Img frame="scene/1/hills" size={[716, 143]} x={358} y={-8} />
      </ScrollingLayer>
      <Img frame="scene/1/ground" size={[STAGE[0], 64]} y={-STAGE[1] / 2 + 32} />
      <ScrollingLayer stage={STAGE[0]} name="bg_1" copies="mid_teee" width={716}>
        {scenery('tree/1', 90, GROUND + 24, 88)}
        {scenery('tree/2', 330, GROUND + 20, 78)}
        {scenery('tree/1', 560, GROUND + 26, 92)}
      </ScrollingLayer>
      <ScrollingLayer stage={STAGE[0]} name="bg_2" copies="mid_road" width={360}>
        {scenery('plant/1', 70, GROUND - 2, 26)}
        {scenery('plant/3', 250, GROUND + 4, 24)}
      </ScrollingLayer>
      <node
        name="sp_fightHero"
        x={-180}
        y={GROUND - 14}
        components={{ SpineDelegateComponent: { data: 'rig:hero_0' } }}
      />
      <node
        name="sp_enemy"
        x={190}
        y={GROUND - 14}
        components={{ SpineDelegateComponent: { data: 'rig:enemy_11_1', action: 'idle' } }}
      />
      <node name="nd_bullet" hidden>
        <Img name="jian01" frame="game/bullet/0" size={[56, 56]} angle={-90} />
      </node>
      <node
        name="enemydie"
        x={190}
        y={GROUND + 26}
        components={{ Particles: { effect: 'particles:particles/dust', playOnLoad: false } }}
      />
      <ScrollingLayer stage={STAGE[0]} name="bg_3" copies="qianjin" width={434}>
        {scenery('plant/2', 120, GROUND - 34, 40)}
        {scenery('plant/1', 330, GROUND - 36, 44)}
      </ScrollingLayer>
    </Box>
  </node>
);

interface YieldProps {
  /**
   * Becomes the name of the label, not of the box around it.
   */
  name: string;
  /**
   * Id of the item whose icon is shown.
   */
  item: number;
}

/**
 * A small box with an item's icon and an amount that starts empty. The icon ends at 6 + 50 = 56,
 * and the label fills the rest from 60. Two of these with a gap of 12 take 404 units, which leaves
 * room for the 240-wide time display on the same line, starting at 424.
 */
const Yield = ({ name, item }: YieldProps) => (
  <Box frame="ui/inset" size={[196, 56]}>
    <ItemIcon item={item} size={[50, 50]} left={6} outline />
    <Label name={name} size={25} tone="brown" left={60} right={8} />
  </Box>
);

/**
 * Item ids for the two yields. The first goes with lb_songguo and the second with lb_lanzuan;
 * swapping them would put each icon beside the other's amount.
 */
const [CONES, BLUE_ORE] = [102001, 3];

/** The idle rewards, and the sweeps that grant them at once. */
export default (
  <Box
    name="Prefab_MapSaodang"
    frame="ui/window"
    size={[728, 640]}
    components={{ BlockInput: {}, Prefab_MapSaodang: {} }}
    hidden
  >
    <node name="saodang_bg02" />
    {FightShow}
    <Title label="lb_ts" text="游历" top={-50} />
    <IconButton name="btn_down" sign="down" right={-2} top={-34} />

    <node name="nd" left={30} right={30} top={224} bottom={30}>
      <Label name="lb_sceneName" text="1." size={32} tone="brown" align="left" left={4} top={4} />
      <Label name="lb_desc" text="章节越高，收益越多" size={23} tone="soft" align="right" right={4} top={9} />
      <Row gap={12} left={0} top={54} justify="start">
        <Yield name="lb_songguo" item={CONES} />
        <Yield name="lb_lanzuan" item={BLUE_ORE} />
      </Row>
      <node name="nd_time" right={4} top={50} size={[240, 64]}>
        <Label name="lb_timeTitle" text="游历时间：" size={23} tone="soft" align="right" right={122} top={2} />
        <Label name="lb_time" text="00:00:00" size={25} tone="brown" align="right" right={0} top={1} />
        <Label name="lb_desc2" size={21} tone="soft" align="right" right={0} bottom={2} />
      </node>
      <Box frame="ui/inset" left={0} right={0} top={126} height={128}>
        <List
          name="sc_items"
          horizontal
          gap={12}
          padding={[12, 14, 12, 14]}
          left={4}
          right={4}
          top={0}
          bottom={0}
          contentName="content_items"
        >
          <ItemIcon framed counted tip size={[104, 104]} />
        </List>
        <Label name="lb_none" text="暂无奖励" size={28} tone="soft" hidden />
      </Box>
      <node name="nd_times" left={0} bottom={2} size={[210, 92]}>
        <Label name="lb_jrsycs" text="剩余游历次数：" size={23} tone="soft" align="left" left={4} top={10} />
        <Label name="lb_times" text="3/3" size={32} tone="brown" align="left" left={4} bottom={4} />
        <IconButton name="btn_addTimes" kind="green" sign="plus" size={[52, 58]} left={92} bottom={-4} hidden />
      </node>
      <Button name="btn_sweep" kind="blue" size={[214, 96]} right={232} bottom={0}>
        <Label name="lb_sweep" text="快速游历" size={31} y={20} />
        <Row gap={4} y={-18} size={[120, 32]}>
          <Img name="itemOutLineIcon_6" frame="itemOutLineIcon_6" size={[32, 32]} />
          <Label name="lb_cost" text="x10" size={26} />
        </Row>
      </Button>
      <Button
        name="btn_get"
        kind="gold"
        label="lb_get"
        text="领取"
        badge="red_get"
        size={[214, 96]}
        font={38}
        right={4}
        bottom={0}
      />
    </node>
  </Box>
);
