import { Box, Button, Img, Input, List, Window } from '#prefab/blocks';
import ChatItem from './PrefabUI_ChatItem.tsx';

/** The server's chat. */
export default (
  <Window name="PrefabUI_ChatPanel" title="本服聊天" size={[700, 1180]} top={230} bottom={215} short={[120, 80]}>
    <Box frame="ui/inset" left={28} right={28} top={68} bottom={140}>
      <List name="sc" left={10} right={10} top={8} bottom={8} gap={6} padding={[12, 0, 12, 0]}>
        {ChatItem}
      </List>
    </Box>
    <Button name="btn_down" kind="teal" text="回到最新" size={[190, 72]} font={27} bottom={156} hidden />
    <node name="btn_emoji" size={[84, 84]} left={30} bottom={34} components={{ Button: {} }}>
      <Img frame="emoji_1" size={[76, 76]} />
    </node>
    <Input name="ed_chat" placeholder="请输入聊天内容" maxLength={60} left={122} bottom={38} width={378} />
    <Button name="btn_send" kind="gold" text="发送" size={[156, 84]} right={30} bottom={34} />
  </Window>
);
