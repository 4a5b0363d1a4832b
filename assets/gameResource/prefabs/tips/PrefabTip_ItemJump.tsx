/*
 * Shows an item with its description and, under a ribbon, the list of its sources, whose rows are
 * built from `PrefabTip_ItemJumpItem`.
 */
import { ItemIcon, Label, List, Ribbon } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';
import Source from './PrefabTip_ItemJumpItem.tsx';

/**
 * The description hangs from its top left corner, so further lines grow down towards the ribbon
 * and never up into the name.
 */
export default (
  <Sheet name="PrefabTip_ItemJump" size={[640, 860]}>
    <ItemIcon left={40} top={44} size={[132, 132]} framed />
    <Label name="lb_name" size={34} tone="brown" align="left" left={196} right={36} top={48} />
    <Label
      name="lb_desc"
      size={24}
      tone="soft"
      align="left"
      left={196}
      top={98}
      width={400}
      lineHeight={32}
      wrap
      anchor={[0, 1]}
    />
    <Ribbon kind="gold" text="获取途径" top={206} size={[320, 64]} />
    <List name="list" gap={12} padding={[10, 0, 10, 0]} top={290} bottom={36} left={30} right={30}>
      {Source}
    </List>
  </Sheet>
);
