/*
 * Wraps the starter-gift page in a window of its own, so the same page serves both places.
 */
import { Use, Window } from '#prefab/blocks';
import NewPlayerGiftPanel from './PrefabUI_NewPlayerGiftPanel.tsx';

/**
 * Side insets of 5 leave 690 of the 700 units, the page's own width.
 */
export default (
  <Window name="PrefabUI_NewPlayerGiftWindow" title="新手礼包" size={[700, 1080]} top={290} bottom={255}>
    <Use of={NewPlayerGiftPanel} top={60} bottom={10} left={5} right={5} />
  </Window>
);
