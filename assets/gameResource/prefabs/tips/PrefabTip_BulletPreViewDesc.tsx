/*
 * Previews a bullet with the shared head and one centred description box, without the number label
 * and the locked style of `PrefabTip_BulletDesc`.
 */
import { Box, Rich } from '#prefab/blocks';
import { BulletHead } from './_BulletHead.tsx';
import { Sheet } from './_Sheet.tsx';

export default (
  <Sheet name="PrefabTip_BulletPreViewDesc" size={[620, 400]}>
    <BulletHead />
    <node name="nd_items" size={[560, 136]} bottom={40}>
      <Box name="item2" frame="ui/inset" size={[560, 136]}>
        <Rich name="rt_desc_normal" size={26} width={510} lineHeight={40} align="center" />
      </Box>
    </node>
  </Sheet>
);
