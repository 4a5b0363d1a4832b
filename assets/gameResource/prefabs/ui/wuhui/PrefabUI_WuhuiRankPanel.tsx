/*
 * Lays out the ranking window: a stage with the top three, and below it two pages that fill the
 * same area. The page with the ranking is visible at first and the page with the rewards starts
 * hidden, with the tabs for them under the window. Ranks from the lists come from the two imported
 * row prefabs, while the player's own row and rewards are fixed at the foot of each page.
 */
import { Box, Countdown, IconButton, Img, ItemIcon, Label, List, Rays, Row, Tabs, Window } from '#prefab/blocks';
import { Charm, CharmRow, ROW } from './_CharmRow.tsx';
import WuhuiRankItem from './PrefabUI_WuhuiRankItem.tsx';
import WuhuiRankRewardItem from './PrefabUI_WuhuiRankRewardItem.tsx';

/**
 * The stage starts at 66 and ends at 66 + 416 = 482, and both pages begin at 486. Change the
 * height and their `top` has to move with it.
 */
const STAGE: [width: number, height: number] = [636, 416];
/** Distance of ranks 2 and 3 from the centre. */
const RUNNER_UP_X = 206;
/** Height below the pedestals, for names and scores. */
const FOOT = 84;
/** Picture, position and size of each balloon between the pedestals. */
const BALLOONS = [
  [1, -108, 96, 74],
  [2, 104, 110, 80],
  [3, -286, 60, 70],
  [4, 290, 40, 66],
] as const;
/**
 * Stretches a node to all four edges of its parent. Both pages spread it first and then set `top`,
 * which must come after the spread to replace the 0.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** One of the top three, on a pedestal. */
const Top = ({ rank, x }: { rank: number; x: number }) => {
  // Height of the pedestal, which falls by 16 with each rank: 104 for the first, 88 for the second
  // and 72 for the third. The figure, medal and title add it to their own position, so they go
  // down with it.
  const base = (150 - rank * 20) * 0.8;
  // `bottom` counts from the lower edge but `y` from the centre, so the figure's height has half
  // the stage taken off: 84 + 104 - 22 - 208 = -42 for rank 1 and -74 for rank 3. The 22 sets its
  // origin a little below the pedestal's top edge. The pedestal comes before `nd_player`, and so
  // is drawn behind the figure.
  return (
    <node name={`nd_rankTop${rank}`} size={[200, STAGE[1]]} x={x} components={{ PrefabUI_SubActivityRankTopItem: {} }}>
      <Img name="icon_rankDiZuo" frame={`wuhui_rankDiZuo_${rank}`} size={[168, base]} bottom={FOOT} />
      <node name="nd_player" size={[200, STAGE[1]]}>
        <node y={FOOT + base - 22 - STAGE[1] / 2} scale={0.43}>
          <node name="spine_role" components={{ SpineDelegateComponent: {} }} />
        </node>
        <Img name="icon_rankTop" frame={`wuhui_rankIocn1_${rank}`} size={[48, 48]} bottom={FOOT + base + 132} />
        <Img name="icon_title" size={[128, 44]} bottom={FOOT + base - 48} />
        <Label name="lb_playerName" size={24} width={196} bottom={48} />
        <Charm label="lb_score" tone="white" bottom={7} />
      </node>
      <Label name="nd_empty" text="虚位以待" size={25} bottom={34} />
    </node>
  );
};

/**
 * The headings repeat the offsets of `CharmRow` (-266 for the rank, 192 for the name), so that
 * they stand over its columns. The list stops 148 above the bottom, which leaves room for the
 * player's row: 34 + 100, and a gap of 14.
 */
const Ranking = (
  <node name="nd_content_rank" {...WHOLE} top={486}>
    <node size={[ROW[0], 40]} top={0}>
      <Label text="排名" size={23} tone="soft" x={-266} />
      <Label text="玩家" size={23} tone="soft" align="left" left={192} />
      <Label text="魅力" size={23} tone="soft" right={72} />
    </node>
    <List name="sc_rank" left={32} right={32} top={42} bottom={148} gap={8} padding={[2, 0, 8, 0]}>
      {WuhuiRankItem}
    </List>
    <Label name="img_empty" text="虚位以待!" size={29} tone="soft" bottom={250} hidden />
    <CharmRow name="nd_self_rank" own="self" bottom={34}>
      <Label name="lb_noneRank_rank" text="未上榜" size={24} tone="brown" x={-266} width={92} />
    </CharmRow>
  </node>
);

/**
 * Takes the same space as the ranking, so only one of them should be visible at a time. The list
 * ends at 190, 16 above the player's box, whose top is at 34 + 140 = 174.
 */
const Rewards = (
  <node name="nd_content_reward" {...WHOLE} top={486} hidden>
    <List name="sc_reward" left={32} right={32} top={4} bottom={190} gap={8} padding={[10, 0, 8, 0]}>
      {WuhuiRankRewardItem}
    </List>
    <Box name="nd_self_reward" frame="wuhui_rankBg1_0" size={[ROW[0], 140]} bottom={34}>
      <node name="nd_reward" size={[ROW[0], 140]}>
        <Img name="icon_rank" frame="wuhui_rankIocn2_1" size={[88, 88]} x={-246} />
        <Label name="lb_selfRank_reward" size={36} tone="brown" x={-246} width={130} />
        <Row name="sc_selfReward" gap={14} size={[400, 104]} right={24} justify="end" live>
          <ItemIcon size={[100, 100]} framed counted tip exact />
        </Row>
      </node>
      <Label name="nd_empty" text="暂无奖励" size={28} tone="brown" hidden />
    </Box>
  </node>
);

/** The ball's ranking by charm, and its rewards. */
export default (
  <Window
    name="PrefabUI_WuhuiRankPanel"
    show="QueueShow"
    component="PrefabUI_SubActivityRankPanel"
    title="魅力排行榜"
    size={[700, 1200]}
    top={190}
    bottom={235}
    short={[125, 209]}
  >
    <Box name="nd_top" frame="ui/dark/purple" size={STAGE} top={66} clip>
      <Rays size={[900, 900]} y={60} opacity={60} speed={8} />
      {BALLOONS.map(([kind, x, y, size]) => (
        <Img frame={`scene/ball/balloon${kind}`} size={[size, size]} x={x} y={y} opacity={190} />
      ))}
      <Top rank={2} x={-RUNNER_UP_X} />
      <Top rank={3} x={RUNNER_UP_X} />
      <Top rank={1} x={0} />
      <Countdown label="lb_time" left={8} top={8} width={284} />
      <IconButton name="btn_rule" sign="question" right={10} top={8} />
    </Box>
    {Ranking}
    {Rewards}
    <Tabs name="nd_tabs" tabs={['魅力排行', '排行奖励']} tabSize={[220, 92]} bottom={-122} />
  </Window>
);
