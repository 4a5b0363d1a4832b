/*
 * A bubble with an item's icon, name and description. `component` is passed because the panel's
 * class is not named like the node.
 */
import { ItemIcon, Label, Row } from '#prefab/blocks';
import { Bubble } from './_Bubble.tsx';
import { DeveloperTools } from './_DeveloperTools.tsx';

/**
 * Icon, gap and name fill 72 + 14 + 286 = 372, the same width as the description.
 */
export default (
  <Bubble name="PrefabTip_Item" component="Tip_Item">
    <Row gap={14} size={[372, 76]} justify="start">
      <ItemIcon size={[72, 72]} framed />
      <Label name="lb_name" size={30} tone="gold" align="left" width={286} />
    </Row>
    <Label name="lb_desc" size={24} align="left" width={372} lineHeight={33} wrap outline={0} />
    <DeveloperTools />
  </Bubble>
);
