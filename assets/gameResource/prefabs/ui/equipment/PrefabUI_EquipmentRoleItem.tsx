/*
 * Lays out one equipment slot as stacked layers: the slot-type picture lies under the quality
 * frame and the equipment icon, with the lock, level, shine and upgrade signs on top. The two lock
 * pictures share the same corner and both start visible, while the badge and the arrow start
 * hidden.
 */
import { Badge, Box, Img, Label } from '#prefab/blocks';
import { Shine } from '../../components/_Shine.tsx';

/**
 * Shared by the root, the inset and the quality frame, so that their edges coincide.
 */
const SIZE: [number, number] = [118, 118];

/** An equipment slot beside the hero: the worn piece, or the empty slot. */
export default (
  <node name="PrefabUI_EquipmentRoleItem" size={SIZE} components={{ PrefabUI_EquipmentRoleItem: {}, Button: {} }}>
    <Box name="img_bg" frame="ui/inset" size={SIZE} />
    <Img name="icon_equipType" size={[78, 78]} />
    <Img name="icon_quality" frame="itemQuality_1" sliced size={SIZE} />
    <Img name="icon_equipment" size={[92, 92]} />
    <Img name="img_lock" frame="locked" size={[32, 32]} left={4} top={4} />
    <Img name="img_unlock" frame="unlocked" size={[32, 32]} left={4} top={4} opacity={150} />
    <Label name="lb_equipLv" size={23} align="right" right={8} bottom={3} />
    <Shine size={106} star="nd_star" />
    <Badge name="nd_redCanEquip" right={-6} top={-6} hidden />
    <Img name="nd_equipUpArrowRed" frame="ui/sign/up" color={0x8dff7a} size={[44, 44]} right={-8} top={-8} hidden />
  </node>
);
