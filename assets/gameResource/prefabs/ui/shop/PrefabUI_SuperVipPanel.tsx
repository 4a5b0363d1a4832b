/*
 * Lays out the VIP gift sheet: a row of reward items, a contact box and a list of services. The
 * rewards and services are generated from the constants below, so their node names follow from
 * that data.
 */
import { Box, Column, Img, ItemIcon, Label, Ribbon, Row } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * Item ids, matched by position. They end up in node names too: the row is built as item_2,
 * item_1, item_4, item_9.
 */
const [GOLD, DIAMOND, VOUCHER, CRYSTAL] = [1, 2, 9, 4];
/**
 * The position sets the node name, nd_1 to nd_3, so reordering the entries renames the boxes.
 */
const SERVICES = [
  ['1.快速通道', '客服快速接待，反馈问题更快处理！', 'high-voltage'],
  ['2.游戏攻略', '专属攻略，优先获取！', 'open-book'],
  ['3.游戏返利', '咨询和申请线下返利，战力更进一步！', 'money-bag'],
] as const;

/**
 * Three service boxes end at 530 + 3 * 122 + 2 * 14 = 924 in a sheet 980 high; a fourth would run
 * past the bottom.
 */
export default (
  <Sheet name="PrefabUI_SuperVipPanel" title="专属礼包" size={[660, 980]}>
    <Row name="nd_items" gap={18} top={84}>
      {[DIAMOND, GOLD, CRYSTAL, VOUCHER].map((id) => (
        <ItemIcon name={`item_${id}`} item={id} framed tip size={[110, 110]} />
      ))}
    </Row>
    <Box name="bg_vip02" frame="ui/inset" size={[580, 196]} top={216}>
      <Img name="ewm" frame="headphone" size={[140, 140]} left={26} />
      <Label
        text="验证成功后,可领取礼包,快去联系美女客服吧！"
        size={29}
        tone="brown"
        align="left"
        wrap
        lineHeight={42}
        left={196}
        width={350}
      />
    </Box>
    <Ribbon kind="gold" text="专属服务" top={440} />
    <Column gap={14} top={530}>
      {SERVICES.map(([name, text, icon], i) => (
        <Box name={`nd_${i + 1}`} frame="ui/sheet" size={[580, 122]}>
          <Img frame={icon} size={[76, 76]} left={20} />
          <Label text={name} size={30} tone="orange" align="left" left={118} top={20} width={440} />
          <Label text={text} size={24} tone="brown" align="left" left={118} top={66} width={450} />
        </Box>
      ))}
    </Column>
  </Sheet>
);
