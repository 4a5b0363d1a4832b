import { Box, Img } from '#prefab/blocks';

/** A locked placeholder slot. */
export default (
  <node name="PrefabUI_EquipmentRoleItem2" size={[118, 118]} components={{ Button: {} }}>
    <Box frame="ui/inset" size={[118, 118]} opacity={190} />
    <Img name="img_lock" frame="ui/lock" size={[56, 56]} />
  </node>
);
