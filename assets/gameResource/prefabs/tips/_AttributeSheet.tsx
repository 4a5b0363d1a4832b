import { Label, List } from '#prefab/blocks';
import { AttributeLine } from './_AttributeLine.tsx';
import { Sheet } from './_Sheet.tsx';

/** A list of attribute totals. */
export const AttributeSheet = ({ name, title }: { name: string; title: string }) => (
  <Sheet name={name} title={title} size={[640, 860]}>
    <List name="attrList" gap={8} padding={[10, 0, 10, 0]} top={80} bottom={92} left={30} right={30}>
      <AttributeLine size={[540, 64]} font={27} />
    </List>
    <Label name="lb_none" text="暂无属性" size={30} tone="soft" width={500} />
    <Label name="lb_needNotEquip" text="(无需上阵即可生效)" size={24} tone="soft" bottom={40} width={500} />
  </Sheet>
);
