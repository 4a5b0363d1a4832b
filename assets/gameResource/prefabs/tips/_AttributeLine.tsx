import { Box, Label } from '#prefab/blocks';

interface AttributeLineProps {
  size: [width: number, height: number];
  /** Height of the letters. */
  font?: number;
  /** Names for code that looks for them. */
  name?: string;
  label?: string;
}

/** An attribute and its value, "lb_attrVal", as lists of them show it. */
export const AttributeLine = ({ size, font = 23, name = 'attribute', label = 'lb_attrName' }: AttributeLineProps) => {
  const rim = Math.round(font * 0.7);
  const value = Math.round(size[0] * 0.34);
  return (
    <Box name={name} frame="ui/sheet" size={size}>
      <Label name={label} size={font} tone="brown" align="left" left={rim} width={size[0] - value - 2 * rim} />
      <Label name="lb_attrVal" size={font + 2} tone="green" align="right" right={rim} width={value} />
    </Box>
  );
};
