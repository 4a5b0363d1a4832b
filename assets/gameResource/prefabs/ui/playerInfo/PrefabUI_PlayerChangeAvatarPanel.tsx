/*
 * Puts a stage with the animated figure above a five-column grid of avatars that allows a single
 * selection. The root measures 640 by 972, the same room that nd_content leaves in
 * PrefabUI_PlayerChangeImagePanel, and its Widget pins it to all four edges.
 */
import { Box, IconButton, Img, Label, List, Rays, Rich } from '#prefab/blocks';
import AvatarItem from './PrefabUI_PlayerAvatarItem.tsx';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * The caption and the list are placed from this height, at 392 and 430, so they move along when it
 * changes.
 */
const STAGE = 380;

/**
 * Clipped because the 760-unit rays are larger than the stage.
 */
const Figure = (
  <Box frame="ui/shade" size={[640, STAGE]} top={0} clip>
    <Rays size={[760, 760]} opacity={40} color={0xffffff} speed={6} />
    <Img frame="heroQualityDizuo_3" size={[330, 138]} y={-128} />
    <node name="spine_role" y={-134} scale={0.86} components={{ SpineDelegateComponent: {} }} />
    <Box name="nd_lock" frame="ui/pill" size={[560, 62]} bottom={14}>
      <Img frame="ui/lock" size={[36, 36]} left={20} />
      <Rich name="rt_unlock" size={25} tone="white" align="center" width={480} x={16} />
    </Box>
    <IconButton name="btn_rule" sign="question" right={16} top={16} />
  </Box>
);

/** The avatar chooser. */
export default (
  <node
    name="PrefabUI_PlayerChangeAvatarPanel"
    size={[640, 972]}
    components={{ Widget: WHOLE, PrefabUI_PlayerChangeAvatarPanel: { ignoreAnima: true } }}
  >
    {Figure}
    <Label text="头像与形象绑定更换" size={24} tone="soft" top={STAGE + 12} />
    <List
      name="avatarList"
      frame="ui/inset"
      columns={5}
      select="single"
      gap={[5, 12]}
      padding={[16, 0, 16, 0]}
      top={STAGE + 50}
      bottom={0}
      left={0}
      right={0}
    >
      {AvatarItem}
    </List>
  </node>
);
