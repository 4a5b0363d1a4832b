/*
 * Draws one rebate row, with up to four reward icons on the left and the state of the day on the
 * right. The claim button, the go button, the locked mark and the claimed mark share the
 * right-hand column and overlap, so the row's code has to leave one of them visible. The progress
 * bar starts at 0.
 */
import { Bar, Button, Card, Img, ItemIcon, Label, Row } from '#prefab/blocks';

/**
 * Common size of the four state nodes. With right 20 they start at 634 - 20 - 164 = 450, just past
 * the icon row, which ends at 18 + 424 = 442.
 */
const FACE: [number, number] = [164, 80];

/** One day of the daily rebate: four rewards and the progress. */
export default (
  <Card name="PrefabUI_ShopFanliItem" quality="blue" size={[634, 176]} components={{ PrefabUI_ShopFanliItem: {} }}>
    <Label name="lb_day" size={27} tone="brown" align="left" left={24} top={14} />
    <Row name="nd_items" gap={8} left={18} bottom={20} size={[424, 98]} justify="start" live>
      {[0, 1, 2, 3].map((i) => (
        <ItemIcon name={`ItemIcon${i}`} size={[98, 98]} framed counted tip />
      ))}
    </Row>
    <node name="nd_load" size={[164, 30]} right={20} top={26}>
      <Bar name="pb" kind="green" size={[164, 30]} progress={0} />
      <Label name="lb_pb" size={21} width={150} y={1} />
    </node>
    <Button name="btn_recive" kind="gold" text="领取" size={FACE} right={20} bottom={22} />
    <Button name="btn_go" kind="blue" text="去完成" size={FACE} right={20} bottom={22} />
    <node name="nd_locked" size={FACE} right={20} y={0}>
      <Img frame="ui/lock" size={[52, 52]} y={22} />
      <Label text="未解锁" size={24} tone="soft" y={-26} />
    </node>
    <node name="nd_got" size={FACE} right={20} y={0}>
      <Img frame="ui/sign/tick" size={[56, 56]} y={20} />
      <Label name="img_got" text="已领取" size={24} tone="green" y={-28} />
    </node>
  </Card>
);
