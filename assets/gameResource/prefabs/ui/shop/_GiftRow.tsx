import { Box, Card, ItemIcon, Label, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

const SIZE: [number, number] = [634, 176];

/** A gift pack: its name, up to three items, and its price on the right. The whole row is a button. */
export const GiftRow = ({ children, components, quality, ...rest }: NodeProps & { quality: 'blue' | 'gold' }) => (
  <Card quality={quality} size={SIZE} {...rest} components={{ Button: { pressScale: 0.98 }, ...components }}>
    <Label name="lb_name" size={28} tone="brown" align="left" left={26} top={14} width={360} />
    <Row name="nd_items" gap={12} left={22} bottom={18} size={[330, 102]} justify="start" live>
      {[0, 1, 2].map((i) => (
        <ItemIcon name={`ItemIcon${i}`} size={[102, 102]} framed counted tip />
      ))}
    </Row>
    {children}
  </Card>
);

const FACE: [number, number] = [188, 84];

/** The purchase limit and the price button of a gift pack. The children are the button's labels. */
export const GiftPrice = ({ children }: NodeProps) => (
  <>
    <Label name="lb_limit" size={22} tone="soft" right={26} top={22} width={188} />
    <node name="nd_back" size={FACE} right={26} bottom={24}>
      <Box name="img_backFree" frame="ui/button/teal" size={FACE} hidden />
      <Box name="img_backNormal" frame="ui/button/gold" size={FACE} hidden />
      <Box name="img_backSold" frame="ui/button/grey" size={FACE} hidden />
      {children}
    </node>
  </>
);
