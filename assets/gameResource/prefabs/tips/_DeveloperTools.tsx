import { Button, Input, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/** For developers: grants a chosen amount of the item shown in the tip. */
export const DeveloperTools = (props: NodeProps) => (
  <Row name="nd_tools" gap={12} size={[330, 76]} hidden {...props}>
    <Input name="ed_txt" input="number" width={150} />
    <Button name="btn_add" text="添加" kind="green" size={[150, 72]} />
  </Row>
);
