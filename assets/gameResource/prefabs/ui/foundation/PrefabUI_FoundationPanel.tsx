import { Box, Button, Img, Label, List, Row, Window } from '#prefab/blocks';
import FoundationItem from './PrefabUI_FoundationItem.tsx';

/** One growth fund: its progress, its pass and its reward ladder. */
export default (
  <Window name="PrefabUI_FoundationPanel" title="基金" size={[690, 1240]} top={192} bottom={193} short={[120, 80]}>
    <Img name="icon_top" frame="fundationPlaneIcon_1" size={[642, 202]} top={66} />
    <Label name="lb_intro" size={25} align="left" left={48} top={86} width={380} />
    <Row gap={6} left={46} top={130} size={[360, 44]} justify="start" live>
      <Label text="总返利:" size={28} />
      <Label name="lb_fanli_num" size={38} tone="gold" />
    </Row>
    <Box name="nd_time" frame="ui/pill" size={[300, 44]} left={44} top={194}>
      <Label name="lb_time" size={22} width={280} />
    </Box>
    <Box frame="ui/inset" size={[630, 84]} top={280}>
      <Row gap={8} left={22} size={[390, 60]} justify="start" live>
        <Label name="lb_progress" size={25} tone="brown" />
        <Label name="lb_num" size={32} tone="orange" />
      </Row>
      <Button name="btn_buy" kind="gold" label="lb_price" text="98元" size={[190, 78]} right={8} />
      <Label name="nd_got" text="已购买" size={28} tone="green" right={46} />
    </Box>
    <Label text="基础奖励" size={25} tone="brown" left={170} top={378} />
    <node name="advance_back" size={[260, 52]} right={50} top={366} components={{ Button: {} }}>
      <Label text="进阶奖励" size={25} tone="orange" y={-2} />
    </node>
    <List name="sc_steps" padding={[8, 0, 16, 0]} top={416} bottom={30} left={16} right={16}>
      {FoundationItem}
    </List>
  </Window>
);
