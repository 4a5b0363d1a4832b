import { Box, Label } from '#prefab/blocks';

/** An option of a filter menu. */
export default (
  <node
    name="PrefabUI_EquipmentOptionItem"
    size={[292, 72]}
    components={{ PrefabUI_EquipmentOptionItem: {}, Button: {} }}
  >
    <Box name="img_optionBg" frame="ui/dark/gold" left={2} right={2} top={2} bottom={0} />
    <Label name="lb_option" size={26} width={260} />
  </node>
);
