/*
 * Builds the popup that reports last week's result, from top to bottom: final rank, the animated
 * tier change, the verdict and the rewards. The green and the red rank number are alternatives, as
 * are the three verdict ribbons. "nd_reward" is empty here, and the page's component is given the
 * `RewardItem` prefab.
 */
import { Box, Dim, Label, Page, Ribbon, Row } from '#prefab/blocks';
import { TierStage } from './_TierStage.tsx';

/**
 * One placement for all three verdicts, so that they replace each other in the same spot. The cast
 * keeps `size` a pair; without it the type would widen to `number[]`.
 */
const VERDICT = { font: 40, size: [260, 72] as [number, number], y: -236 };

/** The result of the last week: rank, new tier and rewards. */
export default (
  <Page
    name="PrefabUI_RankCompeWeekLogPanel"
    layer="PopLayer"
    show="QueueShow"
    back={false}
    still
    components={{ PrefabUI_RankCompeWeekLogPanel: { btn_closeSelf: 'node:./mask', rewareItem: 'prefab:RewardItem' } }}
  >
    <Dim touch opacity={225} />
    <Ribbon kind="gold" text="每周战报" font={54} size={[560, 104]} y={500} />
    <Box frame="ui/pill" size={[600, 76]} y={396}>
      <Row gap={8} size={[580, 70]} live>
        <Label name="lb_finalRank" text="上周最终排名青铜组第" size={31} />
        <Label name="lb_rankNumGreen" text="1" size={48} tone="mint" />
        <Label name="lb_rankNumRed" text="1" size={48} tone="pink" />
      </Row>
    </Box>
    <node size={[600, 500]} y={110}>
      <TierStage y={0} />
      <Ribbon name="img_up" kind="gold" text="升级" {...VERDICT} />
      <Ribbon name="img_baoji" kind="blue" text="保级" {...VERDICT} />
      <Ribbon name="img_down" kind="purple" text="降级" {...VERDICT} />
    </node>
    <Box name="nd_showRewards" frame="ui/shade" size={[690, 230]} y={-330}>
      <Label text="每周奖励" size={31} tone="gold" top={14} />
      <node name="nd_reward" size={[660, 150]} y={-24} />
    </Box>
    <Label name="clickToClose001" text="点击空白处关闭" size={26} y={-490} />
  </Page>
);
