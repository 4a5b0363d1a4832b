import type { NodeProps, SourceNode } from '../node.ts';
import { Box, Img } from './boxes.tsx';
import { Label } from './texts.tsx';

/** The red dot that marks something new or claimable. */
export function Badge(props: NodeProps): SourceNode {
  return <Img name="red" frame="ui/badge" size={[30, 30]} {...props} />;
}

/** Rotating rays behind a highlighted object. */
export function Rays({ speed = 14, ...rest }: NodeProps & { speed?: number }): SourceNode {
  return (
    <Img
      frame="ui/rays"
      color={0xffdc7a}
      opacity={150}
      {...rest}
      components={{ AngleAnimComp2D: { angleSpeed: speed } }}
    />
  );
}

/** A hand that points at what is to be tapped; hidden until code shows it. */
export function Finger(props: NodeProps): SourceNode {
  return (
    <node hidden {...props}>
      <node name="shouzhi_2" components={{ SpineDelegateComponent: { data: 'rig:shouzhi_2', action: 'idle' } }} />
    </node>
  );
}

interface TagProps extends NodeProps {
  text?: string;
  font?: number;
  kind?: 'red' | 'gold' | 'green' | 'blue' | 'purple';
  label?: string;
}

/** A small number on red, sized to its text. */
export function Count({ text = '1', label = 'Label', ...rest }: TagProps): SourceNode {
  return (
    <Box frame="ui/count" size={[Math.max(36, 20 + text.length * 14), 36]} {...rest}>
      <Label name={label} text={text} size={21} />
    </Box>
  );
}

/** A slightly tilted corner tag: a discount, "new". */
export function Tag({ text = '', font = 26, kind = 'red', label = 'Label', ...rest }: TagProps): SourceNode {
  return (
    <Box frame={`ui/tag/${kind}`} size={[Math.max(72, text.length * font + 24), 56]} angle={8} {...rest}>
      <Label name={label} text={text} size={font} />
      {rest.children}
    </Box>
  );
}

/** A heading on a ribbon. */
export function Ribbon({ text = '', font = 32, kind = 'red', label = 'Label', ...rest }: TagProps): SourceNode {
  return (
    <Box frame={`ui/ribbon/${kind}`} size={[360, 64]} {...rest}>
      <Label name={label} text={text} size={font} y={4} />
      {rest.children}
    </Box>
  );
}
