import { Box, Button, Dim, Label, Row, Title } from '#prefab/blocks';

/** A message box for use during launch, before the panel system is available. */
export default (
  <node name="MessageBox" size={[750, 1800]} components={{ MessageBox: {}, BlockInput: {} }}>
    <Dim />
    <Box name="panel" frame="ui/window" size={[640, 440]}>
      <Title label="lb_tipTitle" text="提示" top={-46} />
      <Label name="lb_tiptxt" size={32} tone="brown" width={540} wrap y={40} lineHeight={46} />
      <Row name="nd_tipBtns" gap={40} size={[560, 92]} bottom={44} live>
        <Button name="btn_concel" kind="blue" text="取消" size={[236, 92]} />
        <Button name="btn_ok" kind="gold" text="确定" size={[236, 92]} />
      </Row>
    </Box>
  </node>
);
