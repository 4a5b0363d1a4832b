import { Box, Button, Img, Label } from '#prefab/blocks';

/** One row of the become-stronger panel. */
export default (
  <Box name="PrefabUI_BeStrongerItem" frame="ui/inset" size={[600, 124]} components={{ PrefabUI_BeStrongerItem: {} }}>
    <Img name="icon_beStronger" frame="heroIcon_1" size={[88, 88]} left={20} />
    <Label name="lb_itemName" size={31} tone="brown" align="left" left={128} width={260} top={24} />
    <Label name="lb_itemDesc" size={23} tone="soft" align="left" left={128} width={270} bottom={24} />
    <Button name="btn_go" kind="gold" text="前往" font={32} size={[164, 82]} right={20} />
    <Button name="btn_lock" kind="grey" text="未解锁" font={30} size={[164, 82]} right={20} hidden />
  </Box>
);
