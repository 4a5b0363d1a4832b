/*
 * Lays out the daily clear page: time left, gold and stamina on top, then a list that takes
 * DailyClearItem as its row, and the remaining attempts at the bottom.
 */
import { Countdown, Label, List, Page } from '#prefab/blocks';
import { ItemCounter, RefillBar } from '../common/_counters.tsx';
import DailyClearItem from './PrefabUI_DailyClearItem.tsx';

/**
 * Item ids, matched by position: gold is 1 and stamina is 6.
 */
const [GOLD, STAMINA] = [1, 6];

/** The daily clear, a battle against chest monsters, with one row per difficulty. */
export default (
  <Page name="PrefabUI_DailyClear" title="清场挑战" background="scene/map/sky" show="HideOther">
    <node name="nd_top" size={[750, 70]} top={160}>
      <Countdown left={20} size={[310, 54]} />
      <ItemCounter item={GOLD} right={232} width={160} />
      <RefillBar item={STAMINA} component="UICommon_MyStamina" right={16} />
    </node>
    <List name="sc" left={20} right={20} top={250} bottom={170} gap={20}>
      {DailyClearItem}
    </List>
    <Label name="lb_timesleft" size={32} bottom={70} />
  </Page>
);
