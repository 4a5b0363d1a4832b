/*
 * Builds the main ranked screen in layers, from back to front: drifting clouds, the scrolling
 * scene, the fixed top and bottom bars, and two jump buttons at the right edge. The scene holds
 * three terraces, the boundary markers and one hidden seat, with many positions left at 0 because
 * the terraces get their length at run time. Components find their nodes by relative path, so
 * renaming or moving "cloud", "view" or "nd_scene" breaks the link unless the path changes too.
 */
import {
  BEYOND_EDGE,
  Box,
  Button,
  Entry,
  Finger,
  IconButton,
  Img,
  Label,
  Page,
  Rays,
  Ribbon,
  Rich,
  Row,
  Title,
} from '#prefab/blocks';
import { Seat } from './_Seat.tsx';

/**
 * Pins a node to all four sides of its parent. Spread it before any side that should differ: in
 * `Head` and `Foot` a later `top` or `bottom` replaces the 0.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Item number that selects the icon in the cost row of the start button.
 */
const VOUCHER = 13;
/**
 * Width of the stairs and the floor. Half of it is 345, and the walls, 44 wide at x 334, cover 312
 * to 356 and so hide the floor's edge. Change the walls' x along with this value.
 */
const TERRACE = 690;

/** A terrace of the ladder. The code lengthens it to fit its seats. */
const Zone = ({ zone }: { zone: number }) => (
  <node name={`nd_zone${zone}`} size={[750, 0]}>
    <Img name="stairs" frame={`scene/season/stairs${zone}`} size={[TERRACE, 300]} />
    <Img name="floor" frame={`scene/season/floor${zone}`} sliced size={[TERRACE, 660]} anchor={[0.5, 1]} y={10} />
    <Img name="wall1" frame="scene/season/wall" sliced size={[44, 500]} anchor={[0.5, 1]} x={-334} y={-160} />
    <Img name="wall2" frame="scene/season/wall" sliced size={[44, 500]} anchor={[0.5, 1]} x={334} y={-160} />
    <node name="pillars" y={-160} />
    <node name="lines" />
    <node name="seats" />
    <Img name={`img_line${zone}`} frame={`scene/season/line${zone}`} sliced size={[60, 18]} anchor={[0, 0.5]} hidden />
  </node>
);

/** Marks the boundary of the promotion or the relegation zone. */
const Marker = ({
  name,
  text,
  kind,
  sign,
  y,
}: {
  /**
   * Left out for the two markers inside "nd_upDown", which are placed together through that
   * parent.
   */
  name?: string;
  text: string;
  kind: 'gold' | 'blue' | 'purple';
  /**
   * Icon drawn on both sides of the text, at x -112 and 112. Without it the ribbon shows just the
   * text.
   */
  sign?: string;
  /**
   * Offset from the parent's origin. The pair in "nd_upDown" uses 46 and -46, which is 92 apart;
   * with ribbons 74 high that leaves a gap of 18.
   */
  y: number;
}) => (
  <Ribbon name={name} kind={kind} text={text} font={34} size={[420, 74]} y={y}>
    {sign && <Img frame={`ui/sign/${sign}`} size={[44, 44]} x={-112} y={4} />}
    {sign && <Img frame={`ui/sign/${sign}`} size={[44, 44]} x={112} y={4} />}
  </Ribbon>
);

/**
 * The content of the scroll view. Its anchor is in the middle of the top edge, so it extends
 * downwards from its origin. The three zones start with height 0 at the same place, and the
 * markers at y 0, so the layout is complete only after the terraces have been lengthened and
 * everything moved. The markers come after the zones to be drawn over them. "img_lightLine",
 * "pillar", "flowers" and the seat start hidden.
 */
const Scene = (
  <node name="nd_scene" size={[750, 3600]} anchor={[0.5, 1]}>
    <Rays size={[1100, 1100]} top={-90} speed={5} opacity={90} />
    <node name="nd_lights" top={470} components={{ LightLinesComp2D: { line: 'node:./img_lightLine' } }}>
      <Img name="img_lightLine" frame="ui/line" size={[300, 8]} hidden />
    </node>
    <node name="nd_zones" size={[750, 0]} top={0}>
      <Zone zone={1} />
      <Zone zone={2} />
      <Zone zone={3} />
      <Marker name="nd_up" kind="gold" text="段位上升" sign="up" y={0} />
      <Marker name="nd_down" kind="purple" text="段位下降" sign="down" y={0} />
      <node name="nd_upDown">
        <Marker kind="blue" text="段位保级" sign="up" y={46} />
        <Marker kind="purple" text="段位下降" sign="down" y={-46} />
      </node>
      <node name="pillar" size={[750, 170]} hidden>
        <Img frame="scene/season/pillar" size={[84, 170]} x={-334} />
        <Img frame="scene/season/pillar" size={[84, 170]} x={334} />
      </node>
      <node name="flowers" size={[750, 100]} hidden>
        <Img frame="scene/season/flowers" size={[96, 96]} x={-300} />
        <Img frame="scene/season/flowers" size={[96, 96]} x={300} />
      </node>
    </node>
    {Seat}
  </node>
);

/**
 * The top bar. Its background is the art of the bottom bar turned upside down, and it runs
 * `BEYOND_EDGE` past the top of the page. The items at the lower left follow closely: the tier
 * icon ends at 12 + 104 = 116, where the name begins, and the name ends at 200, just before the
 * button at 206. Widening one means moving the next.
 */
const Head = (
  <node name="nd_top" left={0} right={0} top={0} height={262}>
    <Box frame="ui/dock" {...WHOLE} top={-BEYOND_EDGE} scale={[1, -1]} />
    <Title text="巅峰段位赛" top={20} />
    <IconButton name="btn_rule" sign="question" left={20} top={28} />
    <node name="icon_boss" size={[112, 112]} right={14} top={16} components={{ Button: {} }}>
      <Img frame="ui/round/red" size={[106, 112]} />
      <Img frame="enemyIcon_2000_1" size={[84, 84]} y={6} />
    </node>
    <node name="MyRankLvIcon" size={[104, 104]} left={12} bottom={12} components={{ MyRankLvIcon: {} }}>
      <Img name="icon" frame="rankLvIcon_1" size={[104, 104]} />
    </node>
    <Label name="lb_rankLvName" text="青铜" size={36} tone="gold" align="left" left={116} bottom={42} width={84} />
    <IconButton name="btn_rule2" sign="question" size={[52, 58]} left={206} bottom={34} />
    <Box frame="ui/pill" size={[300, 56]} x={56} bottom={36}>
      <Img frame="ui/sign/clock" size={[36, 36]} left={12} />
      <Rich name="rt_leftTime" text="6天12时后结算" size={26} tone="white" align="center" width={230} x={20} />
    </Box>
    <Entry
      name="btn_reward"
      icon="wrapped-gift"
      iconSize={72}
      text="段位奖励"
      badge="red_reward"
      right={24}
      bottom={14}
    />
  </node>
);

/**
 * The player's own rank. Both arrows and both state texts are present and visible at first, so the
 * ones that don't fit the current rank have to be hidden when the number is set.
 */
const Own = (
  <Box name="nd_myRank" frame="ui/pill" size={[262, 104]} left={128} bottom={40}>
    <Label text="本人排名：" size={23} tone="sky" align="left" left={22} top={12} />
    <Row gap={8} size={[230, 52]} left={16} bottom={8} live>
      <Label name="lb_myRankIndex" text="30" size={44} />
      <Img name="img_myIndexUp" frame="ui/sign/up" size={[40, 40]} color={0x9dff7a} />
      <Img name="img_myIndexDown" frame="ui/sign/down" size={[40, 40]} color={0xff8a8a} />
      <Label name="lb_myRankIndexState" text="晋级" size={27} tone="mint" />
      <Label name="lb_baoji" text="保级" size={27} tone="sky" />
    </Row>
  </Box>
);

/**
 * The bottom bar. The start button brings its own label at y 30 to make room for a second line,
 * where "nd_times" (free attempts) and "nd_cost" (vouchers) share y -26 and so must be shown in
 * turn. The finger comes after the button so that it is drawn on top of it.
 */
const Foot = (
  <node name="nd_bottom" left={0} right={0} bottom={0} height={190}>
    <Box frame="ui/dock" {...WHOLE} bottom={-BEYOND_EDGE} />
    {Own}
    <Button name="btn_enter" kind="gold" size={[334, 136]} right={18} bottom={24}>
      <Label text="开始挑战" size={44} y={30} />
      <Row name="nd_times" gap={6} size={[300, 40]} y={-26} live>
        <Label text="免费次数" size={25} />
        <Label name="lb_times" text="2" size={31} tone="mint" />
      </Row>
      <Row name="nd_cost" gap={6} size={[300, 44]} y={-26} live>
        <Img frame={`itemOutLineIcon_${VOUCHER}`} size={[44, 44]} />
        <Label name="lb_cost" text="0" size={31} />
      </Row>
    </Button>
    <Finger name="nd_finger" right={130} bottom={50} />
  </node>
);

/** The main screen of the ranked season: the player's group on terraces, and the button that starts a match. */
export default (
  <Page name="PrefabUI_RankCompePanel" background="scene/season/sky" show="HideOther" still>
    <node name="nd_clouds" {...WHOLE} components={{ PassingClouds: { cloud: 'node:./cloud' } }}>
      <Img name="cloud" frame="scene/1/cloud" size={[300, 190]} hidden />
    </node>
    <node name="scroll" {...WHOLE} components={{ ScrollView: { content: 'node:./view/nd_scene' } }}>
      <node name="view" {...WHOLE}>
        {Scene}
      </node>
    </node>
    {Head}
    {Foot}
    <IconButton name="btn_goHero1" kind="teal" sign="up" size={[96, 106]} right={20} top={276} />
    <IconButton name="btn_goHero2" kind="teal" sign="down" size={[96, 106]} right={20} bottom={210} />
  </Page>
);
