/*
 * Stacks an avatar picture with its state marks: the dark mask and lock text, the check mark, the
 * selection frame and the "new" tag. None of these marks starts hidden.
 */
import { Img, Label, Tag } from '#prefab/blocks';

/**
 * Five of these and four gaps of 5 take 610 units of the 640-wide avatar list.
 */
const SIZE: [number, number] = [118, 124];

export default (
  <node name="PrefabUI_PlayerAvatarItem" size={SIZE} components={{ PrefabUI_PlayerAvatarItem: {}, Button: {} }}>
    <Img name="icon_avatarBg" frame="PlayerAvatarBg_1" sliced size={SIZE} />
    <Img name="icon_avatar" size={[100, 100]} y={6} />
    <Img name="icon_mask" frame="PlayerAvatarBg_1" sliced size={SIZE} color={0x120d2c} opacity={130} />
    <Label name="lb_lock" text="未获得" size={24} y={-28} />
    <Img name="img_gouXuan" frame="check-mark-button" size={[50, 50]} />
    <Img name="img_select" frame="fashion_qualityBg3_3" sliced size={[128, 134]} />
    <Tag name="img_new" text="新" font={21} size={[48, 44]} right={-8} top={-8} />
  </node>
);
