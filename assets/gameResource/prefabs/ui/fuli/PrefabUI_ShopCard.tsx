import { Badge, Box, Button, Card, Img, ItemIcon, Label, Rich, Row } from '#prefab/blocks';

/**
 * The sections are placed by fixed offsets within this height: the privileges end at 216 + 110 =
 * 326 and the buy button starts at 486 - 28 - 96 = 362.
 */
const SIZE: [number, number] = [634, 486];
/**
 * At right 24 the tag spans 480 to 610 across the card, clear of `nd_adFree`, which ends at 214 +
 * 236 = 450.
 */
const TAG: [number, number] = [130, 48];

/** A monthly card: its immediate and daily rewards, its privileges and its remaining time. */
export default (
  <Card name="PrefabUI_ShopCard" quality="gold" size={SIZE} components={{ PrefabUI_ShopCard: {} }}>
    <Label name="lb_title" size={40} tone="orange" align="left" left={30} top={20} />
    <Box name="nd_adFree" frame="ui/tag/red" size={[236, 52]} left={214} top={18} hidden>
      <Row gap={10} size={[220, 40]} live>
        <Label text="超级权益" size={24} tone="gold" />
        <Label text="免看广告" size={24} />
      </Row>
    </Box>
    <Box name="nd_active" frame="ui/tag/green" size={TAG} right={24} top={22}>
      <Label name="lb_Actived" text="已激活" size={24} />
    </Box>
    <Label name="lb_notActived" text="未激活" size={24} tone="grey" align="right" right={34} top={32} />
    <Box frame="ui/inset" size={[584, 122]} top={80}>
      <Label name="lb_ljhd" text="立即获得" size={22} tone="soft" align="left" left={20} top={12} />
      <Row gap={6} left={18} top={46} size={[170, 60]} justify="start" live>
        <Img frame="itemOutLineIcon_2" size={[56, 56]} />
        <Label name="lb_getNum" size={32} />
      </Row>
      <Label name="lb_mrhd" text="每日获得" size={22} tone="soft" align="left" left={236} top={12} />
      <Row name="nd_dailyReward" gap={12} right={20} size={[212, 100]}>
        <ItemIcon name="ItemIcon1" size={[100, 100]} framed counted tip />
        <ItemIcon name="ItemIcon2" size={[100, 100]} framed counted tip />
      </Row>
    </Box>
    <node name="nd_privileges" size={[584, 110]} top={216}>
      {[0, 1, 2, 3].map((i) => (
        <Row name={`nd_lb${i}`} gap={8} size={[286, 50]} justify="start" left={i % 2 ? 300 : 8} top={i < 2 ? 4 : 58}>
          <Img frame="ui/check/on" size={[34, 34]} />
          <Rich name={`rt_bonus${i}`} size={25} width={240} />
        </Row>
      ))}
    </node>
    <Box frame="ui/pill" size={[270, 56]} left={30} bottom={50}>
      <Rich name="lb_timeLeft" size={25} tone="white" align="center" width={250} />
    </Box>
    <Button name="btn_buy" kind="gold" label="lb_RMB" text="30元" size={[270, 96]} font={36} right={26} bottom={28} />
    <Badge name="red" right={22} bottom={104} hidden />
  </Card>
);
