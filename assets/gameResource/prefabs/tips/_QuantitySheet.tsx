import { Box, Button, IconButton, Img, Input, ItemIcon, Label, Row } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';

/** The layout of a `QuantityDialog`. */
export const QuantitySheet = ({ name }: { name: string }) => (
  <Sheet name={name} title="购买物品" size={[600, 660]}>
    <Label name="lb_name" size={32} tone="brown" top={84} width={500} />
    <node name="nd_item" size={[140, 140]} top={136}>
      <ItemIcon size={[140, 140]} framed counted tip />
    </node>
    <Row gap={16} size={[500, 92]} top={304}>
      <IconButton name="btn_sub" sign="minus" />
      <Input name="ed_num" input="number" width={190} maxLength={5} />
      <IconButton name="btn_add" sign="plus" />
    </Row>
    <Box name="nd_totalPrice" frame="ui/inset" size={[440, 72]} top={420}>
      <Row gap={10} left={10} right={10} top={0} bottom={0} live>
        <Label name="lb_totalPrice" size={28} tone="brown" />
        <Img name="icon_costItem" size={[44, 44]} />
      </Row>
    </Box>
    <Button name="btn_sure" kind="gold" text="确定" size={[260, 96]} bottom={44} />
  </Sheet>
);
