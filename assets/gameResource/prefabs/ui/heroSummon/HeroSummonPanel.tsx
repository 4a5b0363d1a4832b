/*
 * Builds the tavern screen: three recruit positions in the middle, a countdown with a refresh
 * button above, and the multiplier, guarantee bar and action buttons stacked below. The positions
 * are copies of one item prefab, named HeroSummonItem0 to HeroSummonItem2 from left to right.
 * Behind the bottom controls, a hidden dark mask lies between nd_items and nd_topItems; these two
 * have the same size and centre, so a node moved from one to the other keeps its place but comes
 * in front of the mask. The close button is found by the path ./nd_top2/btn_back.
 */
import { Bar, Box, Button, Entry, IconButton, Img, Label, Page, Row, Title, Use } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import SummonItem from './HeroSummonItem.tsx';

/**
 * Stretches a node over its parent. In nd_site_room the later top={300} and bottom={380} replace
 * two of the sides, which keeps the recruits clear of the countdown and the lower controls.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Item ids for the two counters at the top. The counters sit 200 apart, at right 214 and right 14.
 * The default cost icon, itemOutLineIcon_1, ends in the same number as GOLD.
 */
const [GOLD, DIAMOND] = [1, 2];
/** Positions of the three recruits; the middle one is slightly further back. */
const POSITIONS: [x: number, y: number][] = [
  [-240, -40],
  [0, 24],
  [240, -40],
];

/** A button that selects the purchase multiplier. */
const Multiplier = ({ times }: { times: number }) => (
  <node name={`btn_mul${times}`} size={[112, 76]} components={{ Button: {} }}>
    <Box name={`btn_mulOn${times}`} frame="ui/button/gold" size={[112, 72]}>
      <Label text={`x${times}`} size={32} y={4} />
    </Box>
    <Box name={`btn_mulOff${times}`} frame="ui/button/night" size={[112, 72]}>
      <Label text={`x${times}`} size={30} y={4} />
    </Box>
  </node>
);

/**
 * The summon button gets no text of its own; an icon and a price are placed inside it as children,
 * so both can change by name. The hint label has a bottom of -40 and thus hangs below this node,
 * 110 above the bottom of the page.
 */
const Buttons = (
  <node name="nd_btns" size={[750, 120]} bottom={150}>
    <Label name="lb_zhaomuyim" text="招募其中一名英雄" size={25} tone="gold" bottom={-40} />
    <Row size={[700, 110]} gap={22} live>
      <Button name="btn_giveup" kind="blue" text="放弃" size={[190, 100]} />
      <Button name="btn_summon" kind="gold" size={[300, 110]}>
        <Row gap={6} size={[280, 100]} y={4} live>
          <Img name="icon_cost" frame="itemOutLineIcon_1" size={[64, 64]} />
          <Label name="lb_cost" text="x100" size={40} />
        </Row>
      </Button>
    </Row>
  </node>
);

/**
 * Text and bar are both shifted right by 34 to leave room for the icon. The bar spans -191 to 259
 * in a box that starts at -290, and the icon ends at -290 + 18 + 66 = -206, which leaves 15
 * between them. The star shares the icon's centre: 18 + 33 and 26 + 25 both give 51.
 */
const Bottom = (
  <node name="nd_bottom" size={[750, 90]} bottom={282}>
    <Img name="nd_shaoguang" frame="ui/glow" size={[620, 160]} color={0xffe28a} hidden />
    <Box frame="ui/card/gold" size={[580, 100]}>
      <Label name="lb_baodi" size={29} outline={0} x={34} y={19} width={460} />
      <Bar name="pb_baodi" size={[450, 22]} x={34} y={-20} />
      <Img name="icon_baodi" frame="heroSummPartQuality_2" size={[66, 66]} left={18} />
      <Img frame="glowing-star" size={[50, 50]} left={26} />
    </Box>
  </node>
);

/** The tavern, with the heroes currently offered for recruitment. */
export default (
  <Page
    name="HeroSummonPanel"
    background="scene/tavern/back"
    show="HideOther"
    back={false}
    still
    components={{ HeroSummonPanel: { btn_closeSelf: 'node:./nd_top2/btn_back' } }}
  >
    <node name="nd_midButtons" {...WHOLE}>
      <node name="nd_coundDown" size={[520, 84]} top={196}>
        <Box frame="ui/shade" size={[500, 80]}>
          <Label text="伙伴替换时间" size={24} tone="sky" x={-110} y={16} />
          <Label name="lb_countdown" text="30分00秒" size={29} x={-110} y={-17} />
          <Button name="btn_refresh" kind="teal" text="刷新" size={[150, 74]} right={8} />
        </Box>
      </node>
      <Entry
        name="btn_found"
        icon="systemIcon_16"
        text="招募基金"
        size={[116, 122]}
        rim={8}
        left={16}
        top={292}
        badge="red_found"
        components={{ Sprite: { frame: 'frame:ui/shade', type: 'sliced' }, SystemUnlockComponent: { id: 16 } }}
      />
      <IconButton name="btn_rule" sign="question" right={28} top={306} />
    </node>
    <node name="nd_site_room" {...WHOLE} top={300} bottom={380}>
      <node name="nd_items" size={[750, 480]}>
        {POSITIONS.map(([x, y], i) => (
          <Use of={SummonItem} name={`HeroSummonItem${i}`} x={x} y={y} />
        ))}
      </node>
      <Box name="nd_mask" frame="ui/white" color={0x0c0718} opacity={170} size={[800, 2000]} hidden />
      <node name="nd_topItems" size={[750, 480]} hidden />
      <Img
        name="nd_duck"
        frame="duck"
        size={[130, 130]}
        y={-330}
        components={{ ClipAnimation: { clips: ['clip:clips/beckon'], playOnLoad: true } }}
        hidden
      />
    </node>
    {Bottom}
    <Row name="nd_times" gap={10} size={[400, 80]} bottom={384}>
      {[1, 2, 3].map((times) => (
        <Multiplier times={times} />
      ))}
    </Row>
    {Buttons}
    <Title name="nd_summonTitle" text="招募伙伴" top={96} />
    <Title name="nd_getTitle" label="lb_getTitle" text="获得伙伴碎片" top={230} hidden />
    <node name="nd_top" size={[750, 70]} top={0}>
      <ItemCounter item={GOLD} right={214} top={22} />
      <ItemCounter item={DIAMOND} right={14} top={22} />
    </node>
    <node name="nd_jump" {...WHOLE} components={{ Button: { pressScale: 1 } }} hidden>
      <Label text="点击跳过动画" size={28} bottom={120} />
    </node>
    <node name="nd_top2" size={[130, 130]} left={10} bottom={20}>
      <IconButton name="btn_back" sign="back" size={[96, 106]} />
      <node name="nd_finger" x={40} y={20} hidden>
        <node components={{ SpineDelegateComponent: { data: 'rig:shouzhi_2', action: 'idle' } }} />
      </node>
    </node>
  </Page>
);
