import { Box } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/** A bag slot, which may be empty. */
export const Cell = ({ children, ...rest }: NodeProps) => (
  <node size={[116, 116]} {...rest} components={{ Button: { pressScale: 0.95 }, ...rest.components }}>
    <Box name="img_empty" frame="ui/inset" size={[116, 116]} />
    {children}
  </node>
);
