import { Box, Label, List } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

const Attribute = (
  <Box name="attr" frame="ui/sheet" size={[306, 58]}>
    <Label name="lb_attr" size={23} tone="brown" align="left" width={184} left={14} />
    <Label name="lb_attrVal" size={25} tone="green" align="right" width={100} right={14} />
  </Box>
);

export default (
  <Sheet name="PrefabUI_EquipmentAllAttrPanel" title="装备总属性" size={[690, 730]}>
    <List name="attrList" columns={2} gap={[10, 8]} padding={[8, 0, 8, 0]} top={76} bottom={30} left={30} right={30}>
      {Attribute}
    </List>
  </Sheet>
);
