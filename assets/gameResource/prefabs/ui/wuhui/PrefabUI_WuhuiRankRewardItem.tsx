/*
 * Lays out one row of the reward list, with the rank on the left and the items lined up from the
 * right. `icon_rank` and `lb_rank` share the same centre, one spot for either a medal or a number.
 */
import { Img, ItemIcon, Label, Row, Tag } from '#prefab/blocks';

const ROW: [width: number, height: number] = [636, 132];

/** The rewards of one rank or a range of ranks. */
export default (
  <node name="PrefabUI_WuhuiRankRewardItem" size={ROW} components={{ PrefabUI_SubActivityRankRewardItem: {} }}>
    <Img name="icon_rankBg" frame="wuhui_rankBg2_4" sliced size={ROW} />
    <Img name="icon_rank" frame="wuhui_rankIocn2_1" size={[88, 88]} x={-246} />
    <Label name="lb_rank" size={30} tone="brown" x={-246} width={130} />
    <Row name="nd_rewards" gap={14} size={[400, 104]} right={24} justify="end" live>
      <ItemIcon size={[100, 100]} framed counted tip />
    </Row>
    <Tag name="img_me" text="我" font={22} size={[52, 42]} left={-6} top={-8} hidden />
  </node>
);
