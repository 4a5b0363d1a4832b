import { Box, Button, Label } from '#prefab/blocks';

/** A row in the list of an item's sources. */
export default (
  <Box name="PrefabTip_ItemJumpItem" frame="ui/sheet" size={[560, 120]} components={{ PrefabTip_ItemJumpItem: {} }}>
    <Label name="lb_name" size={30} tone="brown" align="left" width={330} left={26} top={18} />
    <Label name="lb_desc" size={23} tone="soft" align="left" width={330} left={26} bottom={24} />
    <Button name="btn_go" kind="gold" text="前往" size={[156, 76]} right={18} />
  </Box>
);
