/*
 * Lays out a test page whose scrolling three-column list is given one card, `Cell`, as the pattern
 * for its entries.
 */
import { Button, Card, ItemIcon, Label, List, Page, Tag } from '#prefab/blocks';

/**
 * Three cards of 216 and two gaps of 14 take 676 of the 710 left between the list's margins on a
 * 750 wide screen.
 */
const Cell = (
  <Card name="cell" quality="blue" size={[216, 300]}>
    <Label name="lb_name" size={25} tone="brown" top={12} width={190} />
    <ItemIcon top={48} size={[124, 124]} framed counted />
    <Label name="lb_limit" size={20} tone="soft" top={182} width={190} />
    <Button name="btn_buy" kind="gold" icon="itemOutLineIcon_2" text="X60" size={[170, 72]} bottom={18} />
    <Tag name="img_discount" text="5折" left={-10} top={-12} />
  </Card>
);

/** A list of a thousand goods, for testing scrolling. */
export default (
  <Page name="DemoList" component={false} background="scene/1/sky" back={false}>
    <List name="goods" columns={3} gap={14} padding={[20, 0, 20, 0]} top={60} bottom={60} left={20} right={20}>
      {Cell}
    </List>
  </Page>
);
