import { Box, Card, Img, ItemIcon, Label, Row } from '#prefab/blocks';

const FACE: [number, number] = [160, 72];

/** Something that the ball's coins buy; a touch anywhere on it buys. */
export default (
  <Card
    name="PrefabUI_WuhuiDuiHuanItem"
    quality="blue"
    size={[200, 298]}
    components={{ PrefabUI_SubActivityDuiHuanItem: {}, Button: { pressScale: 0.96 } }}
  >
    <Label name="lb_name" size={25} tone="brown" top={10} width={176} />
    <ItemIcon size={[124, 124]} top={46} framed counted />
    <Label name="lb_limit" size={20} tone="soft" top={176} width={184} />
    <Box name="nd_cost" frame="ui/button/gold" size={FACE} bottom={16}>
      <Row gap={6} size={[150, 60]} y={4} live>
        <Img name="icon_costItem" frame="itemOutLineIcon_10002" size={[38, 38]} />
        <Label name="lb_costNum" size={26} />
      </Row>
    </Box>
    <Box frame="ui/button/grey" name="lb_none" size={FACE} bottom={16} hidden>
      <Label text="已售罄" size={28} y={4} />
    </Box>
  </Card>
);
