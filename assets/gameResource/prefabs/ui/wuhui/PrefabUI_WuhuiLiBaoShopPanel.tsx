import { Countdown, List, Window } from '#prefab/blocks';
import WuhuiLiBaoItem from './PrefabUI_WuhuiLiBaoItem.tsx';

/** The gift packs of the ball. */
export default (
  <Window
    name="PrefabUI_WuhuiLiBaoShopPanel"
    layer="PopLayer"
    component="PrefabUI_SubActivityLiBaoShopPanel"
    title="活动礼包"
    size={[690, 1140]}
    top={242}
    bottom={243}
    short={[120, 80]}
  >
    <Countdown label="lb_time" top={70} left={30} right={30} />
    <List name="sc_liBao" gap={14} padding={[16, 0, 16, 0]} top={134} bottom={30} left={16} right={16}>
      {WuhuiLiBaoItem}
    </List>
  </Window>
);
