/*
 * Stacks a bonus's name and description in a bubble, both texts limited to 372 of its 420 width.
 */
import { Label, Rich } from '#prefab/blocks';
import { Bubble } from '../_Bubble.tsx';

export default (
  <Bubble name="PrefabTip_BonusDesc" width={420}>
    <Label name="lb_name" size={30} tone="gold" width={372} />
    <Rich name="rt_desc" size={26} tone="white" width={372} />
  </Bubble>
);
