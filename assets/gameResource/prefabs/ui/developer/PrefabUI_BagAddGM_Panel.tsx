/*
 * Builds the sheet on which items are added by id and amount. A number field stands at the top,
 * the list of id and amount lines follows, and a toggle, checked at first, asks whether the reward
 * screen is shown. A popup with item options waits hidden as the last child.
 */
import { Box, Button, Input, Label, List, Row, Toggle } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * The one entry handed to `addItemList`. Its two halves take 314 and 258, which with the gap of 10
 * makes 582 of the 620.
 */
const Line = (
  <Row name="nd_addItem" size={[620, 76]} gap={10} components={{ GrantRow: {} }}>
    <Row name="nd_itemId" gap={8}>
      <Label text="道具ID:" size={22} tone="brown" width={80} />
      <Input name="ed_itemId" input="number" placeholder="填写道具表里的道具ID" font={18} width={226} />
    </Row>
    <Row name="nd_itemNum" gap={8}>
      <Label text="道具数量:" size={22} tone="brown" width={100} />
      <Input name="ed_itemNum" input="number" placeholder="填写道具数量" font={18} width={150} />
    </Row>
  </Row>
);

/**
 * The one entry handed to `optionList`, showing an item's id beside its name. The popup's height
 * depends on the 72 here.
 */
const Option = (
  <node name="nd_option" size={[400, 72]} components={{ Button: {} }}>
    <Box name="bg" frame="ui/dark/gold" left={2} right={2} top={2} bottom={0} opacity={90} />
    <node name="nd_item" size={[380, 72]}>
      <Label name="lb_itemId" size={25} tone="sky" align="left" left={10} width={110} />
      <Label name="lb_itemName" size={26} align="left" left={130} width={240} />
    </node>
  </node>
);

/**
 * The button behind the options is far larger than the sheet, so it also takes taps beside it, and
 * a press scale of 1 keeps it from visibly shrinking. The popup has room for five options: 74 is
 * an option's 72 plus the gap of 2, and 16 is the padding above and below, giving 386.
 */
export default (
  <Sheet name="PrefabUI_BagAddGM_Panel" title="添加道具" size={[700, 560]}>
    <Row name="nd_addItemNum" gap={12} top={76}>
      <Label name="lbAddItemNum" text="添加道具数量:" size={28} tone="brown" />
      <Input name="ed_addItemNum" input="number" placeholder="填写要添加多少道具" font={24} width={300} />
    </Row>
    <List name="addItemList" gap={8} left={30} right={30} top={176} bottom={230}>
      {Line}
    </List>
    <node name="nd_showReward" size={[520, 72]} bottom={142}>
      <Toggle name="Toggle" text="是否显示奖励获得界面" checked />
    </node>
    <Button name="btn_queding" label="lb_queding" kind="gold" text="确定" size={[250, 92]} bottom={36} />
    <node name="nd_options" hidden>
      <node name="btn_noShowOption" size={[1600, 3200]} components={{ Button: { pressScale: 1 } }} />
      <Box name="img_optionBg" frame="ui/bubble" size={[420, 5 * 74 + 16]} anchor={[0.5, 1]} x={-60}>
        <List name="optionList" select="single" gap={2} padding={[8, 0, 8, 0]} left={0} right={0} top={0} bottom={0}>
          {Option}
        </List>
      </Box>
    </node>
  </Sheet>
);
