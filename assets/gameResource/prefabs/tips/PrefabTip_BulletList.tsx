import { Label, List } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';
import Bullet from './PrefabTip_BulletItem.tsx';

/** The list of all bullets, with those of the current run first. */
export default (
  <Sheet name="PrefabTip_BulletList" size={[680, 1000]} title="子弹详情">
    <Label name="lb_total" size={28} tone="brown" top={64} />
    <List name="sc" frame="ui/inset" columns={5} gap={[6, 8]} padding={14} top={112} bottom={34} left={26} right={26}>
      {Bullet}
    </List>
  </Sheet>
);
