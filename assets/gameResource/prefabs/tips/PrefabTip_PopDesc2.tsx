/*
 * A bubble with a name and a text; `passes` lets the closing touch reach the nodes below.
 */
import { Label } from '#prefab/blocks';
import { Bubble } from './_Bubble.tsx';

export default (
  <Bubble name="PrefabTip_PopDesc2" passes>
    <Label name="lb_name" size={30} tone="gold" align="left" width={372} />
    <Label name="lb_desc" size={24} align="left" width={372} lineHeight={33} wrap outline={0} />
  </Bubble>
);
