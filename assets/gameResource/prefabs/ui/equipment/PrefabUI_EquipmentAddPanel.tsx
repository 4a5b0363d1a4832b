/*
 * The shared filter sheet with an amount field added; caption and input use the same y to stay
 * level.
 */
import { Input, Label } from '#prefab/blocks';
import { Filters } from './_Filters.tsx';

export default (
  <Filters name="PrefabUI_EquipmentAddPanel" title="添加装备" size={[620, 664]}>
    <Label name="lb_tjsl" text="添加数量:" size={30} tone="brown" align="left" left={52} y={-126} />
    <Input name="ed_num" input="number" width={316} x={116} y={-126} />
  </Filters>
);
