/*
 * One emoji cell whose touch area reaches 8 beyond the picture on each side.
 */
import { Img } from '#prefab/blocks';

export default (
  <node name="PrefabUI_ChatEmojiItem" size={[96, 96]} components={{ PrefabUI_ChatEmojiItem: {}, Button: {} }}>
    <Img name="icon_emoji" size={[80, 80]} />
  </node>
);
