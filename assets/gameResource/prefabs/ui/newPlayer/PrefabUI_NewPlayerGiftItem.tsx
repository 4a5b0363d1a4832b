import { Label } from '#prefab/blocks';
import { GiftPrice, GiftRow } from '../shop/_GiftRow.tsx';

/** A starter gift. */
export default (
  <GiftRow name="PrefabUI_NewPlayerGiftItem" quality="blue" components={{ PrefabUI_NewPlayerGiftItem: {} }}>
    <GiftPrice>
      <Label name="lb_freeAndNormal" size={32} y={4} width={170} />
      <Label name="lb_sold" text="已售罄" size={32} y={4} width={170} hidden />
    </GiftPrice>
  </GiftRow>
);
