/*
 * One reward of a beast summon. The two glows are larger than the icon and come before it, so they
 * shine out from behind; both start hidden.
 */
import { Img, ItemIcon, Label } from '#prefab/blocks';
import { Shine } from '../../components/_Shine.tsx';

export default (
  <node name="PrefabTip_ShowBeastSummonItem" size={[116, 150]} components={{ PrefabTip_ShowBeastSummonItem: {} }}>
    <Img name="glow" frame="ui/glow" size={[170, 170]} opacity={170} hidden />
    <Img name="glowHigh" frame="ui/rays" size={[230, 230]} color={0xffdc7a} hidden />
    <ItemIcon size={[110, 110]} framed tip />
    <Shine size={98} />
    <Label name="lb_num" size={24} align="right" x={50} y={-38} />
  </node>
);
