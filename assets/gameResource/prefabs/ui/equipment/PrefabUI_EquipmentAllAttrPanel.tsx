/*
 * A sheet that lists total attributes in two columns; two lines and the gap take 622 of the 630
 * available.
 */
import { List } from '#prefab/blocks';
import { AttributeLine } from '../../tips/_AttributeLine.tsx';
import { Sheet } from '../../tips/_Sheet.tsx';

export default (
  <Sheet name="PrefabUI_EquipmentAllAttrPanel" title="装备总属性" size={[690, 730]}>
    <List name="attrList" columns={2} gap={[10, 8]} padding={[8, 0, 8, 0]} top={76} bottom={30} left={30} right={30}>
      <AttributeLine name="attr" label="lb_attr" size={[306, 58]} />
    </List>
  </Sheet>
);
