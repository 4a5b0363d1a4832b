/*
 * One reward in a box that lets the player choose, with a stepper, shrunk to 0.84, for how many of
 * it to take.
 */
import { Card, ItemIcon, Label, Stepper } from '#prefab/blocks';

export default (
  <Card name="PrefabUI_BoxChooseItem" quality="grey" size={[540, 124]} components={{ PrefabUI_BoxChooseItem: {} }}>
    <ItemIcon size={[92, 92]} left={16} top={12} framed counted tip />
    <Label name="lb_name" size={24} tone="brown" align="left" left={118} width={112} y={4} />
    <Stepper name="nd_itemNum" right={-18} y={4} scale={0.84} />
  </Card>
);
