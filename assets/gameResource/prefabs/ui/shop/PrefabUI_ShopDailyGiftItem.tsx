import { Badge, Box, Label } from '#prefab/blocks';
import { GiftRow } from './_GiftRow.tsx';

const FACE: [number, number] = [188, 84];

/** A gift pack of the day or the week. */
export default (
  <GiftRow name="PrefabUI_ShopDailyGiftItem" quality="blue" components={{ PrefabUI_ShopDailyGiftItem: {} }}>
    <Label name="lb_limit" size={22} tone="soft" right={26} top={22} width={188} />
    <node name="nd_back" size={FACE} right={26} bottom={24}>
      <Box name="img_backFree" frame="ui/button/teal" size={FACE} hidden />
      <Box name="img_backNormal" frame="ui/button/gold" size={FACE} hidden />
      <Box name="img_backSold" frame="ui/button/grey" size={FACE} hidden />
      <Label name="lb_price" size={32} y={4} width={170} />
    </node>
    <Badge name="red_free" right={-2} top={-4} hidden />
  </GiftRow>
);
