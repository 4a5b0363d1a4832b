/*
 * A narrower bubble with a title and a text, both 312 wide to fit inside its 360.
 */
import { Label } from '#prefab/blocks';
import { Bubble } from './_Bubble.tsx';

export default (
  <Bubble name="PrefabTip_SysLock" width={360}>
    <Label name="lb_title" size={30} tone="gold" width={312} />
    <Label name="lb_desc" size={24} width={312} lineHeight={33} wrap outline={0} />
  </Bubble>
);
