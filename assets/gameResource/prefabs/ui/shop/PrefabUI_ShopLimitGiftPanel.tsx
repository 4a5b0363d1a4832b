/*
 * Lays out the limited gift popup from top to bottom: the stage with the picture, up to four
 * items, the time left and the buy button. The nodes are placed by fixed offsets in a sheet 920
 * high, so making one taller means moving those below it.
 */
import { Badge, Box, Button, Countdown, IconButton, Img, ItemIcon, Label, Rich, Row, Tag } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * The title is placed from this height: y = 58 - 400 / 2 = -142, which keeps it 58 above the
 * stage's bottom edge if the height changes.
 */
const STAGE: [number, number] = [560, 400];

/** The picture of the gift's occasion, with rays behind it. */
const Stage = (
  <Box name="nd_stage" frame="ui/dark/purple" size={STAGE} top={74}>
    <Img frame="ui/glow" size={[520, 440]} color={0xffdf8a} opacity={150} components={{ RotaComp2D: { speed: 12 } }} />
    <Img name="icon_hero" size={[320, 320]} />
    <Img name="icon_gift" size={[230, 230]} y={34} />
    <Rich name="rt_title" size={30} tone="white" align="center" width={530} y={58 - STAGE[1] / 2} />
    <Tag name="nd_lbfanli" label="lb_num1" text="1600%" font={34} size={[170, 76]} right={-18} top={-14} />
  </Box>
);

/**
 * Both btn_buy and btn_buyGot start visible on the same spot, so code has to hide one of them. The
 * space is tight: the countdown ends at 662 + 54 = 716, and the buttons begin at 920 - 84 - 108 =
 * 728.
 */
export default (
  <Sheet name="PrefabUI_ShopLimitGiftPanel" show="QueueShow" title="限时礼包" size={[640, 920]} hint="点击空白区域关闭">
    {Stage}
    <Label name="lb_atOnce" text="购买限时礼包可立即获得" size={26} tone="soft" top={488} />
    <Row name="nd_item" gap={14} size={[580, 122]} top={526} live>
      {[0, 1, 2, 3].map((i) => (
        <ItemIcon name={`ItemIcon${i}`} size={[120, 120]} framed counted tip />
      ))}
    </Row>
    <Countdown name="nd_timeleft" label="lb_timeLeft" size={[380, 54]} top={662} />
    <Button name="btn_buy" kind="gold" text="6元" label="lb_price" size={[300, 108]} font={42} bottom={84} />
    <Button name="btn_buyGot" kind="grey" text="已购买" label="lb_bought" size={[300, 108]} font={38} bottom={84} />
    <IconButton name="btn_left" sign="left" left={-26} y={150} />
    <IconButton name="btn_right" sign="right" right={-26} y={150} />
    <Row name="nd_points" gap={12} size={[500, 30]} bottom={36} live>
      <node name="point" size={[22, 22]}>
        <Img frame="ui/round" size={[18, 18]} color={0xc9a768} />
        <Badge name="img_point" size={[22, 22]} />
      </node>
    </Row>
  </Sheet>
);
