/*
 * Builds the sheet for buying a pass from two similar blocks and a price button. Both blocks get
 * their icons from `Rewards`, and the names `nd_now` and `nd_all` tell the two rows apart.
 */
import { Button, Column, ItemIcon, Label, Row } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';

/**
 * A row of four icons, which take 4 x 112 + 3 x 14 = 490 of its 560. It accepts only a name, so
 * the caller wraps it in a node that holds it at the bottom of the block.
 */
const Rewards = ({ name }: { name: string }) => (
  <Row name={name} gap={14} size={[560, 116]} live>
    {[0, 1, 2, 3].map(() => (
      <ItemIcon size={[112, 112]} framed counted tip exact />
    ))}
  </Row>
);

/** The layout of a `PassBuyTip`: the pass's rewards for the steps reached, and for all steps. */
export const PassTip = ({ name, title }: { name: string; title: string }) => (
  <Sheet name={name} title={title} size={[640, 660]}>
    <Column gap={20} size={[590, 420]} top={76} live>
      <node name="nd_curCont" size={[580, 176]}>
        <Label text="购买进阶版立即获得" size={28} tone="brown" top={4} />
        <node size={[560, 116]} bottom={0}>
          <Rewards name="nd_now" />
        </node>
      </node>
      <node size={[580, 176]}>
        <Label text="购买进阶版累计可获得" size={28} tone="brown" top={4} />
        <node size={[560, 116]} bottom={0}>
          <Rewards name="nd_all" />
        </node>
      </node>
    </Column>
    <Button name="btnOK" kind="gold" label="lb_price" text="98元" size={[290, 104]} font={40} bottom={40} />
  </Sheet>
);
