import { Box, Img, ItemIcon } from '#prefab/blocks';

/** An attachment of a mail, ticked once it is claimed. */
export default (
  <node name="PrefabUI_MailIRewardItem" size={[112, 112]} components={{ PrefabUI_MailIRewardItem: {} }}>
    <ItemIcon framed counted tip size={[112, 112]} />
    <Box name="nd_gou" hidden>
      <Img name="yilingqu" frame="ui/white" size={[100, 100]} color={0x1a1230} opacity={110} />
      <Img name="duigou" frame="ui/sign/tick" size={[60, 60]} />
    </Box>
  </node>
);
