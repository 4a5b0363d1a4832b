/*
 * Shows the bag as two pages that fill the same window, items and equipment. The equipment page
 * starts hidden, matching the first tab, and the tabs hang below the window's edge.
 */
import { Box, Button, Finger, Label, List, Tabs, Window } from '#prefab/blocks';
import BagEquipmentItem from './PrefabUI_BagEquipmentItem.tsx';
import BagItem from './PrefabUI_BagItem.tsx';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Common to both lists, which set their own `top` because the equipment page needs room for its
 * capacity and dismantle button. Five cells of 116 with gaps of 10 take 620 of the 644 between the
 * margins.
 */
const GRID = { columns: 5, gap: 10, left: 28, right: 28, bottom: 28 };

export default (
  <Window name="PrefabUI_BagPanel" title="背包" size={[700, 1000]} top={290} bottom={335} short={[125, 209]}>
    <node name="nd_item" {...WHOLE}>
      <List name="sc" {...GRID} top={70} padding={[12, 4, 16, 4]}>
        {BagItem}
      </List>
    </node>
    <node name="nd_equipment" {...WHOLE} hidden>
      <Box name="equipmentNumBg" frame="ui/pill" size={[230, 60]} left={34} top={84}>
        <Label name="equipmentBag" text="容量" size={25} align="left" left={24} />
        <Label name="lb_equipmentNum" text="0/250" size={27} align="right" right={22} width={130} />
      </Box>
      <Button name="btn_del" text="批量分解" kind="gold" size={[210, 80]} right={34} top={74} />
      <List name="equipmentSc" {...GRID} top={166} padding={[12, 4, 16, 4]}>
        {BagEquipmentItem}
      </List>
      <Finger name="nd_finger" right={60} top={120} />
    </node>
    <Tabs name="nd_tabContent" tabs={['物品', '装备']} tabSize={[210, 96]} bottom={-126} />
  </Window>
);
