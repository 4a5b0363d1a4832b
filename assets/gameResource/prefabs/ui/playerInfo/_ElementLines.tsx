/*
 * Draws four rows, each with an icon and a bonus label. The caller's props are spread last, so
 * they can place the column or replace its gap and size.
 */
import { Column, Img, Label, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/**
 * The first entry becomes the node name of the label, so its spelling counts.
 */
const ELEMENTS = [
  ['lb_ice', 'heroFlag_Ice'],
  ['lb_fire', 'heroFlag_Fire'],
  ['lb_ligntning', 'heroFlag_Lightning'],
  ['lb_wind', 'heroFlag_Wind'],
] as const;

/** The damage bonus of each element. */
export const ElementLines = (props: NodeProps) => (
  <Column gap={6} size={[420, 186]} {...props}>
    {ELEMENTS.map(([name, icon]) => (
      <Row gap={12}>
        <Img frame={icon} size={[40, 40]} />
        <Label name={name} text="伤害加成：0.00%" size={25} tone="brown" align="left" width={330} />
      </Row>
    ))}
  </Column>
);
