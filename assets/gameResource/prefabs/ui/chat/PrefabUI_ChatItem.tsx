/*
 * One chat row that carries a message layout for either side and a time pill, all hidden at first,
 * so a row is blank until one is shown.
 */
import { Box, Label } from '#prefab/blocks';
import { Message } from './_Message.tsx';

export default (
  <node name="PrefabUI_ChatItem" size={[624, 130]} components={{ PrefabUI_ChatItem: {} }}>
    <Box name="nd_time" frame="ui/pill" size={[230, 42]} hidden>
      <Label name="lb_time" size={22} width={210} />
    </Box>
    <Message name="nd_me" side="right" color={0xd9f7c4} />
    <Message name="nd_other" side="left" color={0xffffff} />
  </node>
);
