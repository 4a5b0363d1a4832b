/*
 * Builds the summon page around a layered crystal ball, with the guarantee lines above it and the
 * buttons that spend or fetch vouchers below. Small helpers produce the repeated parts, and their
 * props become captions and node names. The odds window is the last child of the page and starts
 * hidden, so once shown it lies over everything else.
 */
import { Box, Button, Column, Dim, IconButton, Img, Label, Page, Rich, Row, Title } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';

/**
 * Item id that picks both the icon on the summon buttons, itemOutLineIcon_9, and the balance in
 * the corner, so price and balance show the same item.
 */
const VOUCHER = 9;
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const BUTTON: [width: number, height: number] = [300, 120];

/** The number of summons left until a high-quality beast is guaranteed. */
const Guarantee = ({ label, words }: { label: string; words: string }) => (
  <Row gap={8} size={[660, 42]} live>
    <Label text="再召唤" size={27} />
    <Label name={label} text="50" size={32} tone="gold" />
    <Rich text={words} size={27} tone="white" />
  </Row>
);

/**
 * These carry colour tags, which is why Guarantee puts its words in a Rich and not in a Label.
 */
const [LEGEND, MYTH] = ['<color=#ffb14a>传说</color>', '<color=#ff7d86>神话</color>'];

/**
 * Drawn from back to front: turning circle, glow, ball, sparkles. The circle and the glow are
 * larger than the node's own 500 by 560 and spill over its bounds.
 */
const Ball = (
  <node name="nd_ball" size={[500, 560]} y={70}>
    <Img
      frame="scene/summon/circle"
      size={[640, 640]}
      opacity={110}
      components={{ AngleAnimComp2D: { angleSpeed: 8 } }}
    />
    <Img frame="ui/glow" size={[620, 620]} color={0xc79bff} />
    <Img
      frame="crystal-ball"
      size={[330, 330]}
      components={{ ClipAnimation: { clips: ['clip:clips/hover'], playOnLoad: true } }}
    />
    <node y={30} components={{ Particles: { effect: 'particles:particles/sparkle' } }} />
  </node>
);

/**
 * The cost is caption text only, so editing "x5" changes what the player reads and nothing else
 * here. The badge is optional, and the single summon goes without one.
 */
const Summon = ({ name, text, cost, badge }: { name: string; text: string; cost: string; badge?: string }) => (
  <Button name={name} kind="gold" size={BUTTON} badge={badge}>
    <Label text={text} size={32} y={28} />
    <Row gap={4} size={[200, 52]} y={-20}>
      <Img frame={`itemOutLineIcon_${VOUCHER}`} size={[50, 50]} />
      <Label text={cost} size={30} />
    </Row>
  </Button>
);

/**
 * The row number ends both value names, so row 0 gives lb_whole0 and lb_part0. The x positions 130
 * and 236 repeat those of the two column headings in Odds and must move together with them.
 */
const Chance = ({ row, text, tone }: { row: number; text: string; tone: 'purple' | 'orange' | 'red' }) => (
  <Box frame="ui/sheet" size={[590, 70]}>
    <Label text={text} size={25} tone={tone} align="left" left={18} />
    <Label name={`lb_whole${row}`} size={27} tone="brown" x={130} width={110} />
    <Label name={`lb_part${row}`} size={27} tone="brown" x={236} width={110} />
  </Box>
);

/**
 * The dim layer comes first and takes touches around the window, while BlockInput stops taps
 * inside the window from falling through to it. Three rows of 70 with two gaps of 12 need 234 of
 * the column's 250, so a fourth row would not fit.
 */
const Odds = (
  <node name="nd_odds" {...WHOLE} hidden>
    <Dim name="btn_oddsBack" touch />
    <Box frame="ui/window" size={[650, 560]} components={{ BlockInput: {} }}>
      <Title text="概率公示" top={-46} />
      <Label
        text="根据国家相关法规要求，对游戏内招募玩法的 守护灵综合出现概率进行公示。"
        size={25}
        tone="soft"
        top={78}
        width={570}
        lineHeight={38}
        wrap
      />
      <Label text="本体" size={26} tone="brown" x={130} top={186} />
      <Label text="碎片" size={26} tone="brown" x={236} top={186} />
      <Column gap={12} size={[590, 250]} top={232}>
        <Chance row={0} text="史诗守护灵出现概率：" tone="purple" />
        <Chance row={1} text="传说守护灵出现概率：" tone="orange" />
        <Chance row={2} text="神话守护灵出现概率：" tone="red" />
      </Column>
    </Box>
    <Label text="点击空白处关闭" size={26} y={-344} />
  </node>
);

/** The summon screen: vouchers are spent at the crystal ball to draw beasts. */
export default (
  <Page name="PrefabUI_MythicalSummonPanel" background="scene/summon/back" show="HideOther" back={false} still>
    <node name="nd_lights" y={70} components={{ LightLinesComp2D: { line: 'node:./img_lightLine' } }}>
      <Img name="img_lightLine" frame="ui/spark" size={[760, 60]} hidden />
    </node>
    {Ball}
    <Title text="召唤守护灵" top={96} />
    <Column gap={6} size={[680, 112]} top={224} frame="ui/shade">
      <Guarantee label="lb_count1" words={`次必出${LEGEND}或${MYTH}守护灵`} />
      <Guarantee label="lb_count2" words={`次必出${MYTH}守护灵`} />
    </Column>
    <IconButton name="btn_odds" sign="question" right={28} top={360} />
    <Button name="btn_free" kind="teal" icon="ui/video" text="免费领券" size={[250, 92]} bottom={330} />
    <Row gap={30} size={[700, 130]} bottom={176}>
      <Summon name="btn_one" text="召唤一次" cost="x1" />
      <Summon name="btn_five" text="召唤五次" cost="x5" badge="red_five" />
    </Row>
    <ItemCounter item={VOUCHER} right={14} top={22} />
    <IconButton name="btn_close" sign="back" left={24} bottom={32} size={[96, 106]} />
    {Odds}
  </Page>
);
