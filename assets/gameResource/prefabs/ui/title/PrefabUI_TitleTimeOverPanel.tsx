/*
 * Shows a sheet with a caption and a list of title pictures, using a plain inline node as the row
 * instead of a separate prefab.
 */
import { Img, Label, List } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/**
 * The row is 12 higher than its picture, which adds to the list's gap of 6.
 */
const Lapsed = (
  <node name="title" size={[300, 104]}>
    <Img name="icon_title" size={[280, 92]} />
  </node>
);

export default (
  <Sheet name="PrefabUI_TitleTimeOverPanel" size={[560, 480]}>
    <Label text="以下称号已过期" size={34} tone="brown" top={40} />
    <List name="titleList" frame="ui/inset" gap={6} padding={[12, 0, 12, 0]} top={108} bottom={36} left={36} right={36}>
      {Lapsed}
    </List>
  </Sheet>
);
