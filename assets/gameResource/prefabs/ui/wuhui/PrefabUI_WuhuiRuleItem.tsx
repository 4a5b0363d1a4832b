/*
 * Builds a list row that holds two alternative contents at the same place: a column of rule texts,
 * hidden at first, and a card with the prizes of one floor. Both hang from the top edge and grow
 * downwards, so a change of height leaves their first line where it is. The texts are written
 * here, while the floor label and the prizes are only samples of the layout.
 */
import { Card, Column, Grid, ItemIcon, Label, Rich, Row } from '#prefab/blocks';

const WIDTH = 620;
/** Rows differ in height, so their contents are anchored at the top. */
const TOP: [number, number] = [0.5, 1];

/**
 * Title and rich text of each section, in order of display. The order also gives the nodes their
 * names: index 0 becomes `rt_str`, and indices 1 to 3 become `rt_str2` to `rt_str4`, with no
 * `rt_str1`. Inserting a section renames those after it.
 */
const TEXTS = [
  [
    '抽奖规则',
    '1.活动期间，可消耗舞会入场券进行抽奖。\n2.每层均存在一个高级礼盒，<color=#108e36>抽中高级礼盒后可获得该层剩余所有奖励并自动进入下一层</color>。\n3.通过所有层数后，进入下一轮抽奖，每层奖励与第一轮一致。',
  ],
  ['进阶奖励', '消耗舞会入场券达到指定数量，可领取<color=#108e36>进度奖励</color>。'],
  ['超级大奖', '通过指定层数后，可领取超级大奖，<color=#d92f1d>只有第一轮有超级大奖</color>。'],
  [
    '活动道具',
    '1、舞会抽奖结束后，<color=#d92f1d>每张舞会入场券会自动转化为4个舞会纪念币</color>，奖励通过邮件发放。\n2、活动结束后，<color=#d92f1d>每个舞会纪念币会自动转化为金币，比例为10：1</color>，奖励通过邮件发放。',
  ],
] as const;

/** A row with either the text of the rules or the prizes of one floor. */
export default (
  <node name="PrefabUI_WuhuiRuleItem" size={[WIDTH, 130]} components={{ PrefabUI_WuhuiRuleItem: {} }}>
    <Column name="nd_str" gap={12} anchor={TOP} top={0} size={[WIDTH, 640]} justify="start" align="start" live hidden>
      {TEXTS.map(([title, text], i) => (
        <Column gap={6} align="start" live components={{ Layout: { resize: 'container' } }}>
          <Label text={title} size={29} tone="orange" align="left" />
          <Rich name={`rt_str${i ? i + 1 : ''}`} text={text} size={25} width={WIDTH} />
        </Column>
      ))}
    </Column>
    <Card name="nd_items" quality="purple" anchor={TOP} top={0} size={[WIDTH, 130]}>
      <Row name="nd_lv" gap={12} size={[WIDTH - 40, 40]} top={12} justify="start" live>
        <Label name="lb_lv" text="第1层" size={29} tone="brown" align="left" />
        <Label name="lb_dqsz" text="(当前所在)" size={25} tone="green" align="left" />
      </Row>
      <Grid name="nd_rewards" columns={6} gap={8} top={58} size={[WIDTH - 36, 92]} justify="start" live>
        <ItemIcon size={[90, 90]} framed counted tip exact />
      </Grid>
    </Card>
  </node>
);
