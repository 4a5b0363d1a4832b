/*
 * Shows the rules and, further down in the same scroll view, a section with the reward odds.
 */
import { Box, Column, Grid, ItemIcon, Label, Ribbon, Rich, Scroll } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';

/**
 * One reward, with its odds below the icon. Three of these, 170 wide with gaps of 14, take 538 of
 * the grid's 544.
 */
const Odds = (
  <Box name="nd_itemOdds" frame="ui/sheet" size={[170, 190]}>
    <ItemIcon top={18} size={[116, 116]} framed counted tip />
    <Label name="lb_odds" size={26} tone="orange" bottom={16} width={160} />
  </Box>
);

/**
 * Both the grid and the column around it resize to their content, so the section's height follows
 * the number of rewards; with a fixed height, further rows would run out of it.
 */
export default (
  <Sheet name="PrefabTip_RuleOdds" title="规则说明" size={[660, 1000]}>
    <Scroll
      name="sc_rule"
      frame="ui/inset"
      padding={[22, 24, 22, 24]}
      gap={26}
      top={84}
      bottom={38}
      left={34}
      right={34}
    >
      <Rich name="rt_rule" size={26} width={536} lineHeight={42} />
      <Column name="nd_odds" gap={18} size={[544, 280]} components={{ Layout: { resize: 'container' } }} live>
        <Ribbon kind="gold" text="奖励概率" />
        <Grid
          name="nd_items"
          columns={3}
          gap={14}
          size={[544, 190]}
          components={{ Layout: { resize: 'container' } }}
          live
        >
          {Odds}
        </Grid>
      </Column>
    </Scroll>
  </Sheet>
);
