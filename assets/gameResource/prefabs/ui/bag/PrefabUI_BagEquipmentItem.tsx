/*
 * A bag cell for equipment. The lock starts hidden and comes before the icon, so it lies beneath
 * it.
 */
import { EquipmentIcon, Img } from '#prefab/blocks';
import { Cell } from './_Cell.tsx';

export default (
  <Cell name="PrefabUI_BagEquipmentItem" components={{ PrefabUI_BagEquipmentItem: {} }}>
    <Img name="img_addPos" frame="ui/lock" size={[54, 54]} hidden />
    <EquipmentIcon size={[116, 116]} place="bag" />
  </Cell>
);
