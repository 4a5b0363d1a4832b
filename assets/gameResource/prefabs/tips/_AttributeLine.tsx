import { Box, Label } from '#prefab/blocks';

interface AttributeLineProps {
  size: [width: number, height: number];
  /** Font size. */
  font?: number;
  /** Node names of the row and of its name label. */
  name?: string;
  label?: string;
}

/** A list row with an attribute's name and its value ("lb_attrVal"). */
export const AttributeLine = ({ size, font = 23, name = 'attribute', label = 'lb_attrName' }: AttributeLineProps) => {
  const padding = Math.round(font * 0.7);
  const value = Math.round(size[0] * 0.34);
  return (
    <Box name={name} frame="ui/sheet" size={size}>
      <Label name={label} size={font} tone="brown" align="left" left={padding} width={size[0] - value - 2 * padding} />
      <Label name="lb_attrVal" size={font + 2} tone="green" align="right" right={padding} width={value} />
    </Box>
  );
};
