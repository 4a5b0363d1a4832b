/*
 * Sells extra bag slots: the stepper sets how many, and the row below it shows the cost beside its
 * currency icon. Cost and currency icon have no value here and must be filled in before they show
 * anything.
 */
import { Box, Button, Img, Label, Row, Stepper } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

export default (
  <Sheet name="PrefabUI_BagAddPosPanel" title="背包扩容" size={[560, 600]}>
    <Box name="img_addPos" frame="ui/slot/gold" size={[140, 140]} top={84}>
      <Img frame="ui/bag" size={[104, 104]} />
    </Box>
    <Label name="goodsName" text="一格背包" size={28} tone="brown" top={234} />
    <Stepper name="nd_numInput" top={288} />
    <Row name="nd_cost" gap={8} size={[400, 48]} top={392} live>
      <Label name="lb_cost" size={28} tone="brown" />
      <Img name="icon_cost" size={[44, 44]} />
    </Row>
    <Button name="btn_sure" label="sure" kind="gold" text="确定" size={[250, 92]} bottom={36} />
  </Sheet>
);
