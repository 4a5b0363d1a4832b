import { Box, Button, Card, Img, ItemIcon, Label, Row } from '#prefab/blocks';

/** A chest of the chapter: its floor, its contents, and whether it can be opened. */
export default (
  <node name="PrefabUI_StageBox_Item" size={[584, 168]} components={{ PrefabUI_StageBox_Item: {} }}>
    <Card name="nd_show" quality="gold" size={[584, 156]}>
      <node left={14} top={0} bottom={0} width={92}>
        <Img frame="systemIcon_2" size={[72, 72]} y={18} />
        <Label name="lb_level" size={26} tone="brown" y={-42} width={92} />
      </node>
      <Row gap={10} left={112} y={0}>
        {[0, 1, 2].map((slot) => (
          <node name={`nd_item${slot}`} size={[94, 94]}>
            <ItemIcon framed counted tip size={[94, 94]} />
            <Box name="nd_gou" hidden>
              <Img name="yilingqu" frame="ui/white" size={[84, 84]} color={0x1a1230} opacity={110} />
              <Img name="duigou" frame="ui/sign/tick" size={[52, 52]} />
            </Box>
          </node>
        ))}
      </Row>
      <Button name="btn_get" kind="gold" text="领取" size={[136, 84]} font={32} right={14} y={0} />
      <Button name="btn_grey" kind="grey" text="领取" size={[136, 84]} font={32} right={14} y={0} hidden />
      <Label name="nd_hasGet" text="已获得" size={30} tone="green" right={34} y={0} hidden />
    </Card>
  </node>
);
