import { Img, List, Window } from '#prefab/blocks';
import NewPlayerActiveItem from './PrefabUI_NewPlayerActiveItem.tsx';

/** The new-player programme, with a card for each open part. */
export default (
  <Window
    name="PrefabUI_NewPlayerActivePanel"
    show="QueueShow"
    title="新手庆典"
    size={[700, 680]}
    close="btn_back"
    components={{ PrefabUI_NewPlayerActivePanel: {} }}
  >
    <Img name="star1" frame="star" size={[64, 64]} left={34} top={-30} angle={18} />
    <Img name="star2" frame="star" size={[44, 44]} left={92} top={-50} angle={-12} />
    <Img name="star3" frame="star" size={[40, 40]} right={92} top={-46} angle={14} />
    <List name="list" left={40} right={40} top={76} bottom={30} gap={18} padding={[10, 0, 10, 0]}>
      {NewPlayerActiveItem}
    </List>
  </Window>
);
