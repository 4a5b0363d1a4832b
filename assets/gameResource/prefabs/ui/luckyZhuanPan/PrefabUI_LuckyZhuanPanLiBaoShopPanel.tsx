/*
 * Shows a window with a one-column list of gift packs and a diamond counter at the top right, in
 * the PopLayer.
 */
import { List, Window } from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import LiBaoItem from './PrefabUI_LuckyZhuanPanLiBaoItem.tsx';

/**
 * Item id for the counter, the same value as DIAMOND in the tavern screen.
 */
const DIAMOND = 2;

/** The gift-pack shop that sells keys for the wheel. */
export default (
  <Window
    name="PrefabUI_LuckyZhuanPanLiBaoShopPanel"
    layer="PopLayer"
    title="幸运礼包"
    size={[690, 1140]}
    top={242}
    bottom={243}
    short={[120, 80]}
  >
    <ItemCounter item={DIAMOND} add={false} top={69} right={30} width={200} />
    <List name="sc_liBao" gap={14} padding={[16, 0, 16, 0]} top={134} bottom={30} left={16} right={16}>
      {LiBaoItem}
    </List>
  </Window>
);
