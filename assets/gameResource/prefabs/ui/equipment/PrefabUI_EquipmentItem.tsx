import { Badge, EquipmentIcon } from '#prefab/blocks';

/** A cell in the list of equipment for a slot. */
export default (
  <node name="PrefabUI_EquipmentItem" size={[116, 116]} components={{ PrefabUI_EquipmentItem: {} }}>
    <EquipmentIcon size={[116, 116]} place="equipment" />
    <Badge name="nd_red" right={-6} top={-6} hidden />
  </node>
);
