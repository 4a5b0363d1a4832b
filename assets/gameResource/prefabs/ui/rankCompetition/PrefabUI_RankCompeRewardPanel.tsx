/*
 * Builds the popup that lists the season's rewards on two pages. "nd_weekCont" and "nd_seasonCont"
 * fill the same area, and the two captions in the pill share one spot, so changing the page means
 * switching both pairs. The weekly list starts at 258 instead of 140 because the row of tier tabs
 * lies above it. The rows come from the two imported item layouts.
 */
import { Badge, Box, Img, Label, List, Row, Window } from '#prefab/blocks';
import SeasonItem from './PrefabUI_RankCompeRewardSeasonItem.tsx';
import WeekItem from './PrefabUI_RankCompeRewardWeekItem.tsx';

/**
 * Tier numbers, used in tab names and icon frames. Seven tabs of 86 with six gaps of 3 take 620 of
 * the row's 640.
 */
const TIERS = [1, 2, 3, 4, 5, 6, 7];
/**
 * Shared by a tab and both its faces, so that one face covers the other exactly.
 */
const TAB: [number, number] = [230, 92];
const FILL = { left: 0, right: 0, top: 0, bottom: 0 };

const TabState = ({ name, kind, text }: { name: string; kind: 'blue' | 'gold'; text: string }) => (
  <Box name={name} frame={`ui/button/${kind}`} size={TAB}>
    <Label text={text} size={32} y={4} />
  </Box>
);

/**
 * A tab at the foot of the window, not the full-screen `Page` of the shared blocks. The gold face
 * comes last and hides the blue one while both are visible. Its node is spelled "sellect", and a
 * lookup by name has to use that spelling.
 */
const Page = ({ name, text }: { name: string; text: string }) => (
  <node name={name} size={TAB}>
    <TabState name="normal" kind="blue" text={text} />
    <TabState name="sellect" kind="gold" text={text} />
    <Badge name="red" right={-4} top={-6} hidden />
  </node>
);

/** A tab for one tier's weekly rewards. Its name is shown only while it is selected. */
const TierTab = ({ tier }: { tier: number }) => (
  <node name={`tab_week${tier}`} size={[86, 108]} components={{ Button: {} }}>
    <Box name="selected" frame="ui/card/gold" size={[86, 108]} />
    <node size={[70, 70]} y={14}>
      <Img name="icon" frame={`rankLvIcon_${tier}`} size={[70, 70]} />
    </node>
    <Label name="lb_name" text="青铜" size={23} tone="brown" bottom={10} />
  </node>
);

/** The rewards of the ranked season: weekly ones by rank, and a one-time reward for each tier. */
export default (
  <Window
    name="PrefabUI_RankCompeRewardPanel"
    title="结算奖励"
    layer="PopLayer"
    size={[700, 1120]}
    top={230}
    bottom={275}
    short={[125, 209]}
  >
    <Box frame="ui/pill" size={[630, 50]} top={76}>
      <Label name="lb_week" text="每周结算时按照排名发放奖励" size={24} />
      <Label name="lb_season" text="每个赛季首次达到对应段位可领取" size={24} />
    </Box>
    <node name="nd_weekCont" {...FILL}>
      <Row gap={3} top={138} size={[640, 108]}>
        {TIERS.map((tier) => (
          <TierTab tier={tier} />
        ))}
      </Row>
      <List name="weekList" left={28} right={28} top={258} bottom={34} gap={4} padding={[6, 0, 10, 0]}>
        {WeekItem}
      </List>
    </node>
    <node name="nd_seasonCont" {...FILL}>
      <List name="seasonList" left={28} right={28} top={140} bottom={34} gap={4} padding={[6, 0, 10, 0]}>
        {SeasonItem}
      </List>
    </node>
    <Row gap={16} bottom={-122} size={[600, 92]}>
      <Page name="nd_week" text="周奖励" />
      <Page name="nd_season" text="赛季奖励" />
    </Row>
  </Window>
);
