/*
 * Shows the login-day gifts as a four-column grid above one footer slot, which holds the claim-all
 * button, the come-back-tomorrow button or the all-claimed text.
 */
import { Button, Label, List } from '#prefab/blocks';
import QianChouGiftItem from './PrefabUI_QianChouGiftItem.tsx';

/**
 * Both footer buttons share this size and the same bottom offset, so they cover each other exactly
 * and should be shown one at a time.
 */
const FACE: [number, number] = [300, 100];

/** The login-day page of the welfare panel. */
export default (
  <node name="PrefabUI_QianChouGiftPanel" size={[690, 1140]} components={{ PrefabUI_QianChouGiftPanel: {} }}>
    <List name="sc_reward" columns={4} gap={14} padding={[16, 0, 16, 0]} top={70} bottom={160} left={30} right={30}>
      {QianChouGiftItem}
    </List>
    <Button name="btn_getAll" kind="gold" text="一键领取" size={FACE} bottom={38} badge="red_canGetAll" />
    <Button name="btn_tomorrow" kind="grey" text="明日再来" size={FACE} bottom={38} />
    <Label name="img_gotAll" text="已全部领取" size={34} tone="green" bottom={66} />
  </node>
);
