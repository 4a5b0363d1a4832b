/*
 * Fills a tip bubble with a name and level on one line and a wrapping description of the same
 * width below.
 */
import { Label, Rich, Row } from '#prefab/blocks';
import { Bubble } from '../../tips/_Bubble.tsx';

export default (
  <Bubble name="PrefabTip_FashionBullet">
    <Row gap={14} size={[372, 44]} live>
      <Label name="lb_name" size={30} tone="gold" />
      <Label name="lb_lv" size={26} tone="mint" />
    </Row>
    <Rich name="rt_bulletDesc" size={24} tone="white" width={372} lineHeight={34} />
  </Bubble>
);
