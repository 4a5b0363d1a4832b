import { Badge, Label } from '#prefab/blocks';
import { GiftPrice, GiftRow } from './_GiftRow.tsx';

/** A daily or weekly gift pack. */
export default (
  <GiftRow name="PrefabUI_ShopDailyGiftItem" quality="blue" components={{ PrefabUI_ShopDailyGiftItem: {} }}>
    <GiftPrice>
      <Label name="lb_price" size={32} y={4} width={170} />
    </GiftPrice>
    <Badge name="red_free" right={-2} top={-4} hidden />
  </GiftRow>
);
