/*
 * Builds the team screen from two overlapping halves: a campfire scene with eight slots above, and
 * a panel with the stat bonus and the list of heroes below. The scene reaches down to 45% of the
 * height while the panel starts at 43%, and this 2% overlap keeps a gap from opening between them.
 * The page component finds its close button by the path ./btn_back, so that button has to stay a
 * direct child of the page under that name. The rule popup starts hidden and comes last, so that
 * it covers the rest when shown.
 */
import { Box, Button, Dim, IconButton, Img, Label, List, Page, Row, Title } from '#prefab/blocks';
import TeamItem from './PrefabUI_HeroTeamItem.tsx';

/**
 * Zero margins on four sides stretch a node over its parent. The object is spread before the other
 * props, so a later bottom={900} or top={700} replaces just that side.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** Positions around the fire, in mirrored pairs from back to front. Odd slots are on the left. */
const POSITIONS: [x: number, y: number][] = [
  [115, 104],
  [270, 34],
  [270, -84],
  [115, -146],
];

/** A team slot: occupied, empty or locked. */
const TeamSlot = ({ number }: { number: number }) => {
  // Two neighbouring numbers share one entry and the parity picks the side: 1 and 2 both give
  // index 0, so slot 1 stands at x -115 and slot 2 at x 115, while 7 and 8 give index 3. Numbers
  // must stay from 1 to 8: 0 gives index -1 and 9 gives index 4, where destructuring undefined
  // throws, and the cast adds no check at run time. A ninth slot needs a fifth entry in POSITIONS.
  const [x, y] = POSITIONS[Math.ceil(number / 2) - 1] as [number, number];
  return (
    <node name={`nd_team_${number}`} size={[130, 150]} x={number % 2 === 1 ? -x : x} y={y}>
      <node name="nd_available" size={[110, 110]} y={-20} hidden>
        <Img frame="ui/round" size={[96, 40]} y={-26} color={0xfff2c0} opacity={90} />
        <Img
          frame="ui/sign/plus"
          size={[44, 44]}
          opacity={210}
          components={{ ClipAnimation: { clips: ['clip:clips/hover'], playOnLoad: true } }}
        />
      </node>
      <node name="nd_locked" size={[110, 110]} y={-20} hidden>
        <Img frame="ui/round" size={[96, 40]} y={-26} color={0x1a1230} opacity={110} />
        <Img frame="ui/lock" size={[48, 48]} />
        <Label name="lb" size={20} y={-54} width={130} lineHeight={24} wrap />
      </node>
      <node name="nd_sp" size={[130, 150]} />
    </node>
  );
};

/**
 * The wide glow is fainter (120) and the small one stronger (150), so the light falls off
 * outwards. The y of -40 puts the fire between the two middle pairs of slots, at 34 and -84.
 */
const Fire = (
  <node y={-40}>
    <Img frame="ui/glow" size={[620, 420]} color={0xffb02e} opacity={120} />
    <Img frame="ui/glow" size={[260, 240]} color={0xffd67a} opacity={150} />
    <Img
      frame="game/effect/flame"
      size={[110, 110]}
      components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
    />
    <node y={-20} components={{ Particles: { effect: 'particles:particles/campfire' } }} />
  </node>
);

/** Width of the background, enough to fill a tablet. */
const GLADE_WIDTH = 1200;

/**
 * The backdrop is 1200 wide inside a 750 wide node, so 225 spill over on each side, even before
 * the 1.06 scale. Children go from far to near: sky, hills, ground, trees, fire, then the slots,
 * which are therefore drawn in front of the flames. Changing this order changes what hides what.
 */
const Glade = (
  <Box name="nd_scene" {...WHOLE} bottom={900} components={{ Widget: { left: 0, right: 0, top: 0, bottom: '55%' } }}>
    <node size={[750, 700]} y={-14} scale={1.06}>
      <Img frame="scene/8/sky" size={[GLADE_WIDTH, 420]} y={290} />
      <Img frame="scene/8/hills" tiled size={[GLADE_WIDTH, 240]} y={200} />
      <Img frame="scene/8/ground" size={[GLADE_WIDTH, 620]} y={-190} />
      <Img frame="scene/8/tree/1" size={[190, 190]} x={-300} y={230} />
      <Img frame="scene/8/tree/2" size={[150, 150]} x={-170} y={232} />
      <Img frame="scene/8/tree/2" size={[160, 160]} x={190} y={232} />
      <Img frame="scene/8/tree/1" size={[200, 200]} x={315} y={226} />
      {Fire}
      <node name="nd_teams">
        {[1, 2, 3, 4, 5, 6, 7, 8].map((number) => (
          <TeamSlot number={number} />
        ))}
      </node>
    </node>
    <Title text="上阵管理" top={26} />
    <Box frame="ui/pill" size={[110, 50]} right={24} top={50}>
      <Label name="lb_teamNum" text="0/2" size={28} />
    </Box>
  </Box>
);

/**
 * The label argument becomes the node's name, so it must differ between uses for lb_attack and
 * lb_hp to be told apart. Icon, gap and number take 42 + 6 + 96 = 144 of the 150 width.
 */
const Strength = ({ icon, label }: { icon: string; label: string }) => (
  <Row gap={6} size={[150, 50]}>
    <Img frame={icon} size={[42, 42]} />
    <Label name={label} text="0" size={28} width={96} components={{ NumberChangeComp: {} }} />
  </Row>
);

/** The team screen, where the player chooses the main hero's partners. */
export default (
  <Page
    name="PrefabUI_HeroTeam"
    back={false}
    show="HideOther"
    still
    components={{ PrefabUI_HeroTeam: { btn_closeSelf: 'node:./btn_back', avator: 'prefab:PrefabUI_HeroTeamAvator' } }}
  >
    {Glade}
    <Box {...WHOLE} top={700} components={{ Widget: { left: 0, right: 0, top: '43%', bottom: 0 }, BlockInput: {} }}>
      <Box frame="ui/window" left={-8} right={-8} top={0} bottom={-60} />
      <Box name="shuxing" frame="ui/pill" size={[640, 66]} top={24}>
        <Row gap={12} size={[620, 60]}>
          <Label text="上阵加成:" size={27} tone="gold" />
          <Strength icon="attr_attack" label="lb_attack" />
          <Strength icon="attr_hp" label="lb_hp" />
          <IconButton name="btn_rule" sign="question" size={[50, 55]} />
        </Row>
      </Box>
      <List name="list" columns={4} gap={[10, 14]} padding={[14, 0, 20, 0]} top={100} bottom={140} left={30} right={30}>
        {TeamItem}
      </List>
    </Box>
    <IconButton name="btn_back" sign="back" left={24} bottom={26} size={[96, 106]} />
    <Button name="btn_auto" kind="gold" text="自动配置" size={[320, 100]} bottom={26} />
    <node name="nd_Rule" {...WHOLE} hidden>
      <Dim name="btn_ruleBack" touch />
      <Box frame="ui/window" size={[620, 320]} components={{ BlockInput: {} }}>
        <Title text="上阵加成" label="lb_ruleTitle" top={-46} />
        <Label
          text="已上阵伙伴为勇者提供的总攻击力和总生命值加成"
          size={28}
          tone="brown"
          width={520}
          lineHeight={44}
          wrap
        />
      </Box>
      <Label name="clickToClose" text="点击空白处关闭" size={26} y={-224} />
    </node>
  </Page>
);
