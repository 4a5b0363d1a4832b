import { Countdown, List } from '#prefab/blocks';
import NewPlayerGiftItem from './PrefabUI_NewPlayerGiftItem.tsx';

/** The starter-gift page of the welfare panel. */
export default (
  <node name="PrefabUI_NewPlayerGiftPanel" size={[690, 1000]} components={{ PrefabUI_NewPlayerGiftPanel: {} }}>
    <Countdown label="lb_time" top={20} left={30} right={30} />
    <List name="sc_gifts" gap={14} padding={[12, 0, 16, 0]} top={86} bottom={20} left={16} right={16}>
      {NewPlayerGiftItem}
    </List>
  </node>
);
