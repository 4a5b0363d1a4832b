import { Box, Card, Img, ItemIcon, Label, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

export const FACE: [width: number, height: number] = [160, 72];

/** The card of one of a shop's goods, with the price at the bottom. The whole card is a button. */
export const GoodsCard = ({ children, components, exact, ...rest }: NodeProps & { exact?: boolean }) => (
  <Card quality="blue" size={[200, 298]} {...rest} components={{ Button: { pressScale: 0.96 }, ...components }}>
    <Label name="lb_name" size={25} tone="brown" top={10} width={176} />
    <ItemIcon size={[124, 124]} top={46} framed counted exact={exact} />
    <Label name="lb_limit" size={20} tone="soft" top={176} width={184} />
    {children}
  </Card>
);

interface PriceProps extends NodeProps {
  /** The currency's picture, and the name of its node for code that replaces it. */
  icon: string;
  iconName?: string;
  label: string;
}

export const Price = ({ icon, iconName, label, ...rest }: PriceProps) => (
  <Box frame="ui/button/gold" size={FACE} {...rest}>
    <Row gap={6} size={[150, 60]} y={4} live>
      <Img name={iconName} frame={icon} size={[38, 38]} />
      <Label name={label} size={28} />
    </Row>
  </Box>
);

export const SoldOut = ({ label, ...rest }: NodeProps & { label?: string }) => (
  <Box frame="ui/button/grey" size={FACE} {...rest} hidden>
    <Label name={label} text="已售罄" size={28} y={4} />
  </Box>
);
