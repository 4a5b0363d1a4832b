/*
 * Lays out the hub page: a stamina bar above a list that uses StageItem as the card for each mode.
 */
import { List, Page } from '#prefab/blocks';
import { RefillBar } from '../common/_counters.tsx';
import StageItem from './PrefabUI_StageItem.tsx';

/**
 * Item id given to the refill bar.
 */
const STAMINA = 6;

/** The list of special modes. */
export default (
  <Page name="PrefabUI_StagePanel" title="副本" background="scene/map/sky" show="HideOther">
    <RefillBar item={STAMINA} component="UICommon_MyStamina" right={20} top={162} />
    <List name="sc" left={15} right={15} top={250} bottom={170} gap={26}>
      {StageItem}
    </List>
  </Page>
);
