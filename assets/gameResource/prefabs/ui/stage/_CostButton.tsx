import { Button, type ButtonProps, Img, Label, Row } from '#prefab/blocks';

interface CostButtonProps extends ButtonProps {
  size: [width: number, height: number];
  /** The item to pay with, and the node names of the amount label and of the cost row. */
  item: number;
  cost: string;
  costs?: string;
}

/** A button that shows its cost. */
export const CostButton = ({ size, text, label, item, cost, costs = 'nd_costs', ...rest }: CostButtonProps) => {
  const [width, height] = size;
  const icon = height * 0.35;
  return (
    <Button {...rest} size={size}>
      <Label name={label ?? 'Label'} text={text} size={height * 0.33} y={height * 0.21} width={width - 24} />
      <Row name={costs} gap={5} size={[width - 24, icon]} y={-height * 0.18} live>
        <Img name="icon" frame={`itemOutLineIcon_${item}`} size={[icon, icon]} />
        <Label name={cost} text="x1" size={height * 0.25} />
      </Row>
    </Button>
  );
};
