/*
 * Lists the funds in a window, with the imported entry as the list's content; its 658 width holds
 * the 634 wide entries.
 */
import { List, Window } from '#prefab/blocks';
import FoundationListItem from './PrefabUI_FoundationListItem.tsx';

export default (
  <Window name="PrefabUI_FoundationListPanel" title="特惠基金" size={[690, 980]} top={300} bottom={345}>
    <List name="sc_funds" gap={16} padding={[16, 0, 16, 0]} top={66} bottom={30} left={16} right={16}>
      {FoundationListItem}
    </List>
  </Window>
);
