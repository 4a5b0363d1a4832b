import { EquipmentIcon, ItemIcon, Label } from '#prefab/blocks';
import { Shine } from './_Shine.tsx';

/** A cell of a reward list. */
export default (
  <node name="RewardItem" size={[116, 150]} components={{ RewardItem: {} }}>
    <ItemIcon size={[110, 110]} framed tip />
    <EquipmentIcon size={[110, 110]} checks={false} hidden />
    <Shine size={98} />
    <Label name="lb_num" size={24} align="right" x={-8} y={-38} width={116} />
    <Label name="lb_itemConversion" text="已转换" size={22} tone="mint" y={-72} hidden />
    <Label name="lb_outOfDate" text="已过期" size={22} tone="pink" y={-72} hidden />
    <Label name="lb_pullEmail" text="已放入邮件" size={20} tone="sky" y={-38} hidden />
  </node>
);
