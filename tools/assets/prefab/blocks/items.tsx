import type { Sprite } from '../../../../engine/draw/Sprite.ts';
import { type Quality, qualityName } from '../look.ts';
import { type NodeProps, node, type SourceNode } from '../node.ts';
import { mixed, settings } from '../parts.ts';
import { Box, type FlowProps, Img, Row } from './boxes.tsx';
import { Label } from './texts.tsx';

interface CardProps extends NodeProps {
  quality?: Quality;
  /** The dark variant, for the battlefield. */
  dark?: boolean;
}

/** A white card with a rim in the colour of a quality. */
export function Card({ quality = 'blue', dark, ...rest }: CardProps): SourceNode {
  return <Box frame={`ui/${dark ? 'dark' : 'card'}/${qualityName(quality)}`} size={[200, 290]} {...rest} />;
}

export interface SlotProps extends NodeProps {
  quality?: Quality;
  icon?: string;
  count?: string;
  /** Node names of the parts that code sets. */
  frameName?: string;
  iconName?: string;
  countName?: string;
}

/** An item on a square background, with its count at the bottom. */
export function Slot(props: SlotProps): SourceNode {
  const {
    quality = 'grey',
    icon,
    count,
    frameName = 'img_quality',
    iconName = 'icon',
    countName = 'lb_num',
    ...rest
  } = props;
  const width = rest.width ?? rest.size?.[0] ?? 124;
  const height = rest.height ?? rest.size?.[1] ?? width;
  return node({
    ...rest,
    width,
    height,
    children: [
      <Img name={frameName} frame={`ui/slot/${qualityName(quality)}`} sliced size={[width, height]} />,
      <Img name={iconName} frame={icon} size={[width * 0.74, width * 0.74]} y={width * 0.02} />,
      <Label name={countName} text={count} size={Math.round(width * 0.2)} align="right" right={8} bottom={4} />,
      rest.children,
    ],
  });
}

/** A player's picture in its frame. */
export function Avatar({
  icon,
  iconName = 'icon',
  ...rest
}: Pick<SlotProps, 'icon' | 'iconName'> & NodeProps): SourceNode {
  const width = rest.width ?? rest.size?.[0] ?? 92;
  return node({
    ...rest,
    width,
    height: width,
    components: mixed({ Sprite: settings<Sprite>({ frame: 'frame:ui/avatar', type: 'sliced' }) }, rest.components),
    children: [<Img name={iconName} frame={icon} size={[width * 0.84, width * 0.84]} bottom={6} />, rest.children],
  });
}

export interface CounterProps extends FlowProps {
  icon?: string;
  iconName?: string;
  text?: string;
  label?: string;
  /** Name of a button that leads to where the player can get more. */
  add?: string;
  /** Distance of the text from the left edge; default is the end of the icon. */
  indent?: number;
}

/** Shows the player's amount of a resource. */
export function Counter({
  icon,
  iconName = 'icon',
  text = '0',
  label = 'Label',
  add,
  indent,
  ...rest
}: CounterProps): SourceNode {
  const width = rest.width ?? rest.size?.[0] ?? 150;
  const height = rest.height ?? rest.size?.[1] ?? 54;
  const picture = height * 0.7;
  return (
    <Box frame="ui/pill" {...rest} width={width} height={height}>
      <Img name={iconName} frame={icon} size={[picture, picture]} left={7} />
      <Label
        name={label}
        text={text}
        size={Math.round(height * 0.42)}
        left={indent ?? picture + 10}
        right={add ? 46 : 9}
      />
      {add && <PlusButton name={add} right={4} />}
      {rest.children}
    </Box>
  );
}

/** A small button with a larger touch area. */
function PlusButton(props: NodeProps): SourceNode {
  return (
    <node components={{ Button: {} }} size={[72, 72]} {...props} right={-12}>
      <Img frame="ui/round/green" size={[38, 42]} />
      <Img frame="ui/sign/plus" size={[24, 24]} y={2} />
    </node>
  );
}

interface CountdownProps extends NodeProps {
  icon?: string;
  text?: string;
  label?: string;
}

/** A dark strip for a running text, such as the remaining time. */
export function Countdown({
  icon = 'ui/hourglass',
  text = '',
  label = 'lb_time',
  ...rest
}: CountdownProps): SourceNode {
  return (
    <Box frame="ui/pill" size={[320, 54]} {...rest}>
      <Row gap={12} padding={[0, 22, 0, 18]} left={0} right={0} top={0} bottom={0} justify="start">
        <Img frame={icon} size={[32, 32]} />
        <Label name={label} text={text} size={25} align="left" outline={0} />
      </Row>
      {rest.children}
    </Box>
  );
}
