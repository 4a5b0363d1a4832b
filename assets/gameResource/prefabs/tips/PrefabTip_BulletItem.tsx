/*
 * A cell with a bullet's quality, icon, number and name, pressable as a whole;
 * `PrefabTip_BulletList` fills its list with it.
 */
import { Img, Label } from '#prefab/blocks';

export default (
  <node name="PrefabTip_BulletItem" size={[116, 156]} components={{ PrefabTip_BulletItem: {}, Button: {} }}>
    <Img name="icon_quality" size={[104, 104]} top={4} />
    <Img name="icon" size={[76, 76]} top={18} />
    <Label name="lb_num" size={26} x={36} top={78} width={60} />
    <Label name="lb_name" size={22} tone="brown" width={114} bottom={8} />
  </node>
);
