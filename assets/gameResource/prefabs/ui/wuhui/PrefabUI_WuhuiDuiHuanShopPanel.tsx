/*
 * Shows a countdown and a coin counter above a list in three columns, with WuhuiDuiHuanItem as the
 * cell. The window names a component that differs from its own node name, so renaming one does not
 * rename the other.
 */
import { Countdown, List, Window } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import WuhuiDuiHuanItem from './PrefabUI_WuhuiDuiHuanItem.tsx';

/**
 * The same id appears in the price icon of WuhuiDuiHuanItem, "itemOutLineIcon_10002"; change both
 * together, or the counter and the prices will show different items.
 */
const COIN = 10002;

/** The ball's exchange shop. */
export default (
  <Window
    name="PrefabUI_WuhuiDuiHuanShopPanel"
    show="QueueShow"
    component="PrefabUI_SubActivityDuiHuanShopPanel"
    title="兑换商店"
    size={[690, 1140]}
    top={242}
    bottom={243}
    short={[120, 80]}
    close="btn_back"
  >
    <Countdown label="lb_time" top={70} left={30} width={410} />
    <ItemCounter name="nd_currencys" item={COIN} add={false} top={69} right={30} width={200} />
    <List name="sc_items" columns={3} gap={12} padding={[16, 0, 16, 0]} top={134} bottom={30} left={16} right={16}>
      {WuhuiDuiHuanItem}
    </List>
  </Window>
);
