/*
 * Shows rewards in a bubble, as a row that widens with its framed, counted item icons.
 */
import { ItemIcon, Row } from '#prefab/blocks';
import { Bubble } from './_Bubble.tsx';

export default (
  <Bubble name="PrefabTip_BoxRewards">
    <Row name="nd_items" gap={12} size={[104, 104]} components={{ Layout: { resize: 'container' } }} live>
      <ItemIcon size={[104, 104]} framed counted />
    </Row>
  </Bubble>
);
